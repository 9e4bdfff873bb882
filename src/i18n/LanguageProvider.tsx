import { type ReactNode, useMemo } from 'react';
import { RawIntlProvider } from 'react-intl';
import { createIntl } from './currentIntl';

interface LanguageProviderProps {
  /** Empty until the stored language is known: texts are English until then. */
  languageCode: string;
  children: ReactNode;
}

export function LanguageProvider({ languageCode, children }: LanguageProviderProps) {
  const intl = useMemo(() => createIntl(languageCode), [languageCode]);
  return <RawIntlProvider value={intl}>{children}</RawIntlProvider>;
}
