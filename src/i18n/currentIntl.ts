import { type IntlShape, createIntl as createReactIntl, createIntlCache } from 'react-intl';
import '@/platform/device/pluralRules';
import { loadLocaleData } from './loadLocaleData';

/**
 * The language of the app for listeners, async actions and services. It is replaced when the
 * language changes: read it at each use and never keep it. A function that a component calls takes
 * `intl` instead, because the React Compiler keeps its result until an argument changes.
 */
export let currentIntl: IntlShape = createDefaultIntl();

export function switchRootIntl(languageCode: string): IntlShape {
  if (languageCode !== currentIntl.locale) currentIntl = createIntl(languageCode);
  return currentIntl;
}

/** Gives `currentIntl` itself for its own language, so that screens and services share one. */
export function createIntl(languageCode: string | undefined): IntlShape {
  if (languageCode === currentIntl.locale) return currentIntl;
  if (!languageCode || languageCode === 'en') return createDefaultIntl();
  return createReactIntl(
    { locale: languageCode, messages: loadLocaleData(languageCode), onError: ignore },
    createIntlCache(),
  );
}

/** English, from each call site's `defaultMessage`. */
export function createDefaultIntl(): IntlShape {
  return createReactIntl({ locale: 'en', onError: ignore }, createIntlCache());
}

// A text without a translation shows in English, which is no error.
function ignore(): void {}
