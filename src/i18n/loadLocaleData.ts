import { type MessageCatalog, catalogs } from './catalogs.generated';

const loaded = new Map<keyof typeof catalogs, MessageCatalog>();

/** The translations of a language; an unsupported language gets the English ones. */
export function loadLocaleData(languageCode: string): MessageCatalog {
  const language = languageCode === 'es' || languageCode === 'pt' ? languageCode : 'en';
  const catalog = loaded.get(language) ?? catalogs[language]();
  loaded.set(language, catalog);
  return catalog;
}
