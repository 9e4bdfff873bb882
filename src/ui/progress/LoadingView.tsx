import { View, type ViewProps } from 'react-native';
import { useLoadingLabel } from './Spinner';

/** Holds a skeleton or an animation, for which screen readers say that something is loading. */
export function LoadingView(props: ViewProps) {
  return <View accessible role="progressbar" accessibilityLabel={useLoadingLabel()} {...props} />;
}
