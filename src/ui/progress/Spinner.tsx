import { useIntl } from 'react-intl';
import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';

/** The accessible name of whatever shows that something is loading. */
export const useLoadingLabel = () => useIntl().formatMessage({ defaultMessage: 'Loading' });

/** The system's spinner, with a name for screen readers. */
export function Spinner(props: ActivityIndicatorProps) {
  return <ActivityIndicator accessibilityLabel={useLoadingLabel()} {...props} />;
}
