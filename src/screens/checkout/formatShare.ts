import type { IntlShape } from 'react-intl';

/** How much of a benefit the order uses, such as "0 of your 250". */
export const formatShare = (intl: IntlShape, used: string | number, owned: string | number) =>
  `${used} ${intl.formatMessage({ defaultMessage: 'of your' })} ${owned}`;
