import { act, render } from '@testing-library/react';
import { FormattedMessage } from 'react-intl';
import { beforeEach, expect, it, vi } from 'vitest';
import { createIntl, currentIntl, switchRootIntl } from './currentIntl';
import { LanguageProvider } from './LanguageProvider';

vi.mock('./catalogs.generated', () => {
  // Keyed by the id of "Try again".
  const text = (value: string) => [{ type: 0, value }];
  return {
    catalogs: {
      en: () => ({ FazwRl: text('Try once more') }),
      es: () => ({}),
      pt: () => ({ FazwRl: text('Tentar de novo') }),
    },
  };
});

const texts = {
  tryAgain: { defaultMessage: 'Try again' },
  untranslated: { defaultMessage: 'Only <b>{count, plural, =0 {none} one {1 unit} other {#}}</b>' },
};

beforeEach(() => {
  switchRootIntl('en');
});

it.each([
  ['pt', 'Tentar de novo'],
  ['es', 'Try again'],
  ['en', 'Try again'],
  ['', 'Try again'],
  ['fr', 'Try once more'],
  ['pt-BR', 'Try once more'],
])('picks the translation for %j', (languageCode, expected) => {
  expect(createIntl(languageCode).formatMessage(texts.tryAgain)).toBe(expected);
});

it('shares one object between screens and services, replaced only by another language', () => {
  const english = currentIntl;
  expect(createIntl('en')).toBe(english);
  expect(createIntl('')).not.toBe(english);
  const portuguese = switchRootIntl('pt');
  expect(currentIntl).toBe(portuguese);
  expect(switchRootIntl('pt')).toBe(portuguese);
  expect(createIntl('pt')).toBe(portuguese);
});

it('falls back to English without console output when a translation is missing', () => {
  const console = [vi.spyOn(globalThis.console, 'error'), vi.spyOn(globalThis.console, 'warn')];
  const values = { b: (parts: string[]) => `*${parts.join('')}*` };
  const pt = createIntl('pt');
  expect(pt.formatMessage(texts.untranslated, { ...values, count: 0 })).toBe('Only *none*');
  expect(pt.formatMessage(texts.untranslated, { ...values, count: 1 })).toBe('Only *1 unit*');
  expect(pt.formatMessage(texts.untranslated, { ...values, count: 1200 })).toBe('Only *1,200*');
  for (const spy of console) expect(spy).not.toHaveBeenCalled();
});

it('switches the whole app while it runs', () => {
  const app = (languageCode: string) => (
    <LanguageProvider languageCode={languageCode}>
      <FormattedMessage {...texts.tryAgain} />
    </LanguageProvider>
  );
  const { container, rerender } = render(app('en'));
  expect(container.textContent).toBe('Try again');
  act(() => {
    switchRootIntl('pt');
    rerender(app('pt'));
  });
  expect(container.textContent).toBe('Tentar de novo');
});
