import { StyleSheet, View } from 'react-native';
import { useStaticContent } from '@/catalog/useStaticContent';
import { useText } from '@/i18n/useText';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useAppSelector } from '@/state/access';
import { StaticContentCodes } from '@/state/enums/staticContentCodes';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { FlatListModalWrapper, RichText } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { accountMessages } from '../messages';
import { SHEET_BUTTON_ROOM, SheetButton } from '../SheetButton';
import { CopyableCode } from './CopyableCode';
import { ReferralShareButton, ShareButtonFace } from './ReferralShareButton';
import { useReferralCodeSharing } from './useReferralCodeSharing';

export function ReferralCodeScreen() {
  const t = useText();
  const close = useCloseSheet();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const description = useReferralCodeDescriptionHtml();
  const sharing = useReferralCodeSharing();
  const { referralCode } = sharing;

  const body = (
    <View key="programme" style={styles.body}>
      <RichText text={description} stylesheet={textStyles} style={styles.description} />
      {referralCode ? <CopyableCode code={referralCode} /> : null}
    </View>
  );
  const button =
    referralCode && isLoggedIn ? (
      <ReferralShareButton sharing={sharing} style={Styles.fullWidth}>
        <ShareButtonFace />
      </ReferralShareButton>
    ) : (
      <SheetButton label={t('Done')} onPress={close} />
    );

  return (
    <FlatListModalWrapper
      headerTitle={t(accountMessages.inviteFriends)}
      headerAnimThreshold={0}
      removeDefaultPadding
      onClose={close}
      data={[body]}
      renderFooter={() => button}
      renderFooterPadding={SHEET_BUTTON_ROOM}
    />
  );
}

function useReferralCodeDescriptionHtml(): string {
  const { html } = useStaticContent(StaticContentCodes.ReferralProgram, {
    fetchPolicy: 'cache-and-network',
  });
  return html.replaceAll('<br>', '');
}

const paragraph = { ...Typography.body3, lineHeight: vp(22) };

const textStyles = StyleSheet.create({
  p: paragraph,
  ol: paragraph,
  mark: { ...Typography.body1, lineHeight: vp(22), color: Colors.accentPrimary500 },
});

const styles = StyleSheet.create({
  body: { gap: vp(20), paddingHorizontal: vp(20), paddingVertical: vp(8) },
  description: { gap: vp(10) },
});
