import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { useText } from '@/i18n/useText';
import { GeneralButton, ShareButton } from '@/ui';
import { accountMessages } from '../messages';
import type { ReferralCodeSharing } from './useReferralCodeSharing';

interface ReferralShareButtonProps extends Pick<
  ComponentProps<typeof ShareButton>,
  'style' | 'children'
> {
  sharing: ReferralCodeSharing;
}

/** Shares the code. Until there is one, it only looks like a button. */
export function ReferralShareButton({ sharing, ...props }: ReferralShareButtonProps) {
  if (!sharing.referralCode) return <View {...props} />;
  return (
    <ShareButton
      {...props}
      activeOpacity={0.7}
      content={sharing.shareContent}
      onPress={sharing.onShareButtonPress}
      onShared={sharing.onShared}
      onDismissedSharing={sharing.onDismissedSharing}
      onSharedError={sharing.onSharedError}
    />
  );
}

/** Only looks like a button: the share button around it takes the press and has the role. */
export function ShareButtonFace(props: ComponentProps<typeof GeneralButton>) {
  const t = useText();
  return <GeneralButton {...props} label={t(accountMessages.share)} />;
}
