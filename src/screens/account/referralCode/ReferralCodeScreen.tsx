import { StyleSheet, View } from 'react-native';
import { StaticContentCodes, useStaticContent } from '@/catalog/useStaticContent';
import { useText } from '@/i18n/useText';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useAppSelector } from '@/state/access';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { GeneralButton, LoadedContent, RichText, Sheet } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { accountMessages } from '../messages';
import { ReferralShareButton, ShareButtonFace } from '../referral/ReferralShareButton';
import { useReferralCodeSharing } from '../referral/useReferralCodeSharing';
import { CopyableCode } from './CopyableCode';

export function ReferralCodeScreen() {
  const t = useText();
  const close = useCloseSheet();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const description = useStaticContent(StaticContentCodes.ReferralProgram, {
    fetchPolicy: 'cache-and-network',
  });
  const sharing = useReferralCodeSharing();
  const { referralCode } = sharing;

  const button =
    referralCode && isLoggedIn ? (
      <ReferralShareButton sharing={sharing} style={Styles.fullWidth}>
        <ShareButtonFace />
      </ReferralShareButton>
    ) : (
      <GeneralButton label={t('Done')} onPress={close} />
    );

  return (
    <Sheet title={t(accountMessages.inviteFriends)} onClose={close} footer={button}>
      <View style={styles.body}>
        <LoadedContent
          isLoading={description.loading}
          error={description.error}
          isEmpty={!description.html}
          empty={null}
          onRetry={description.retry}
          style={styles.state}
        >
          <RichText
            text={description.html.replaceAll('<br>', '')}
            stylesheet={textStyles}
            style={styles.description}
          />
        </LoadedContent>
        {!description.error && (
          <LoadedContent
            isLoading={sharing.isLoading}
            error={sharing.error}
            isEmpty={!referralCode}
            empty={null}
            onRetry={sharing.retry}
            failureText={t("We couldn't load your code")}
            style={styles.state}
          >
            <CopyableCode code={referralCode ?? ''} />
          </LoadedContent>
        )}
      </View>
    </Sheet>
  );
}

const paragraph = { ...Typography.body3, lineHeight: vp(22) };

const textStyles = StyleSheet.create({
  p: paragraph,
  ol: paragraph,
  mark: { ...Typography.body1, lineHeight: vp(22), color: Colors.accentPrimary500 },
});

const styles = StyleSheet.create({
  body: { gap: vp(20), paddingHorizontal: vp(16), paddingVertical: vp(8) },
  state: { paddingHorizontal: 0 },
  description: { gap: vp(10) },
});
