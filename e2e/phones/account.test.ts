import { test } from './journey.ts';

test('a customer edits their name, reads the sheets, changes the language and signs out', async ({
  openShop,
}) => {
  const phone = await openShop({ customer: 'Ana', path: 'profile' });
  await phone.find('Saldo: 1250');
  await phone.find('(11) 91234-5678');

  await phone.tap({ testID: 'account-settings-icon' });
  await phone.tap({ name: 'Editar: Nome' });
  await phone.type({ testID: 'first-name-input' }, 'Anita');
  await phone.tap('Salvar');
  await phone.find('Perfil atualizado com sucesso');
  await phone.tap({ testID: 'back-button' });
  await phone.find('Anita Ribeiro');

  for (const [link, text] of [
    ['Ver mais', 'Copiar código'],
    ['Termos de Uso', /1\. Sua conta/],
    ['Horário de funcionamento', '00:00 - 23:59'],
  ] as const) {
    await phone.tap(link);
    await phone.find(text);
    await phone.tap({ testID: /close/ });
    await phone.waitUntilGone(text);
  }

  await phone.tap('Idioma do app');
  await phone.tap('English (US)');
  await phone.tap('Confirmar');
  await phone.tap('Sign Out');
  await phone.tap({ testID: 'left-modal-btn' });
  await phone.tap({ role: 'tab', name: /Menu/ });
  await phone.find('Sign Up / Log In');
});
