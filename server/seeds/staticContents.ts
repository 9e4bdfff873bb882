import type { CountryCode } from '../world/shop.ts';
import { privacyPolicy, referralProgram, termsOfService } from './legalTexts.ts';

/** HTML fragments by their code. */
export const staticContents = new Map<string, Record<CountryCode, string>>([
  ['terms_of_service', termsOfService],
  ['privacy_policy', privacyPolicy],
  ['referral_program', referralProgram],
  [
    'payment_failure',
    {
      BR: '<p><strong>Nada foi cobrado.</strong> Se você tentou pagar com cartão, confira os dados e o limite, ou escolha outra forma de pagamento.</p>',
      MX: '<p><strong>No se hizo ningún cargo.</strong> Si intentaste pagar con tarjeta, revisa los datos y el límite, o elige otro método de pago.</p>',
    },
  ],
  [
    'product_disclaimer',
    {
      BR: 'Imagens meramente ilustrativas. Ingredientes e embalagens podem mudar: leia sempre o rótulo antes de consumir, principalmente em caso de alergia.',
      MX: 'Imágenes ilustrativas. Los ingredientes y los empaques pueden cambiar: lee siempre la etiqueta antes de consumir, sobre todo si tienes alguna alergia.',
    },
  ],
]);
