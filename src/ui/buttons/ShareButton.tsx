/*
 * Turns a press into a call of the system's share sheet and sorts the outcome into the caller's
 * callbacks. `useRequest` runs the press handler, then hands the result to `onDone` or the failure
 * to `onError`. `IconShareButton` is the ready-made round version with a translated name.
 */
import type { ReactNode } from 'react';
import { type ShareContent, type StyleProp, type ViewStyle } from 'react-native';
import { useText } from '@/i18n/useText';
import { share } from '@/platform/device/share';
import { useRequest } from '@/state/useRequest';
import { Icon } from '../images/Icon';
import { waitForInteractions } from '../layout/waitForInteractions';
import { Colors } from '../theme/colors';
import { roundButton } from './CloseButton';
import { Touchable } from './Touchable';

interface ShareProps {
  /**
   * One object for the caller; `shareWhenIdle` splits off `dialogTitle` and `subject`, which
   * `share` takes as its second argument.
   */
  content: ShareContent & { dialogTitle?: string; subject?: string };
  onPress?: () => void;
  /** Android names no target, so it is called on iPhones only. */
  onShared?: (target: string) => void;
  onDismissedSharing?: () => void;
  onSharedError?: (error: unknown) => void;
}

interface ShareButtonProps extends ShareProps {
  style?: StyleProp<ViewStyle>;
  activeOpacity?: number;
  accessibilityLabel?: string;
  children?: ReactNode;
}

/** Opens the system's share sheet and reports how the sharing ended. */
export function ShareButton({
  style,
  activeOpacity,
  accessibilityLabel,
  children,
  content,
  onPress,
  onShared,
  onDismissedSharing,
  onSharedError,
}: ShareButtonProps) {
  const [openShareSheet] = useRequest(
    // Async, so that `onSharedError` gets an error of `onPress` too.
    async () => {
      // Runs before the sheet opens and is not awaited. If it throws, the sheet stays closed.
      onPress?.();
      return shareWhenIdle(content);
    },
    {
      onDone: (result) => {
        // A result with `activityType` "mail" calls `onShared('mail')`; with null, neither
        // callback runs, as the share was not dismissed but has no target to name.
        if (result.action === 'dismissedAction') onDismissedSharing?.();
        else if (result.activityType !== null) onShared?.(result.activityType);
      },
      onError: onSharedError,
    },
  );
  return (
    <Touchable
      testID="share-button"
      accessibilityLabel={accessibilityLabel}
      activeOpacity={activeOpacity}
      onPress={openShareSheet}
      style={style}
    >
      {children}
    </Touchable>
  );
}

export function IconShareButton(props: ShareProps) {
  const t = useText();
  return (
    <ShareButton {...props} accessibilityLabel={t('Share')} style={roundButton}>
      <Icon name="share" size={18} color={Colors.accentSecondary10} />
    </ShareButton>
  );
}

async function shareWhenIdle({ dialogTitle, subject, ...content }: ShareProps['content']) {
  // Comes first so that the sheet does not open while interactions are still running.
  await waitForInteractions();
  return share(content, { dialogTitle, subject });
}
