import { type IntlShape, useIntl } from 'react-intl';

type FormatMessage = IntlShape['formatMessage'];

/** The build compiles a literal English text to its descriptor. */
type Text = FormatMessage & {
  (text: string, values?: Parameters<FormatMessage>[1]): string;
};

/**
 * `const t = useText()`, then `t('Hello, {name}', { name })`: the text in the customer's language.
 * Write "Clear @cart" where one English text needs two translations.
 */
export const useText = (): Text => useIntl().formatMessage as Text;
