import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useText } from '@/i18n/useText';
import { GeneralButton } from '../buttons/GeneralButton';
import { RequestError } from '../forms/RequestError';
import type { IconName } from '../images/Icon';
import { EmptyProductsPlaceholder } from '../placeholders/EmptyProductsPlaceholder';
import { Spinner } from '../progress/Spinner';
import { Colors } from '../theme/colors';
import { vp } from '../theme/vp';
import { LiveText } from './LiveText';

interface LoadedContentProps {
  isLoading?: boolean;
  error?: unknown;
  /** Whether there is nothing to show. What there is stays while it is loaded again. */
  isEmpty?: boolean;
  onRetry: () => void;
  /** Replaces the spinner. */
  loader?: ReactNode;
  /** Stands in for a response without content, which otherwise counts as a failure. */
  empty?: ReactNode;
  /** Says what could not be loaded. */
  failureText?: string;
  /** A picture above the failure, where it has a whole page. */
  failureIcon?: IconName;
  /** The style around the spinner and the failure. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** What a screen has loaded or, while there is none of it, why. */
export function LoadedContent({
  isLoading = false,
  error,
  isEmpty = isLoading || Boolean(error),
  onRetry,
  loader,
  empty,
  failureText,
  failureIcon,
  style,
  children,
}: LoadedContentProps) {
  const t = useText();
  if (!isEmpty) return children;
  if (isLoading) {
    if (loader !== undefined) return loader;
    return (
      <View style={[styles.block, style]}>
        <Spinner size="large" color={Colors.accentPrimary500} />
      </View>
    );
  }
  if (!error && empty !== undefined) return empty;

  const text = failureText ?? t('Something went wrong, please try again.');
  const retryLabel = t('Try Again');
  if (failureIcon) {
    return (
      <EmptyProductsPlaceholder
        iconName={failureIcon}
        title={t('Whoops!')}
        subTitle={<LiveText role="alert">{text}</LiveText>}
        buttonLabel={retryLabel}
        onPress={onRetry}
      />
    );
  }
  return (
    <View style={[styles.block, style]}>
      <RequestError text={text} />
      <GeneralButton label={retryLabel} onPress={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { justifyContent: 'center', gap: vp(16), padding: vp(16) },
});
