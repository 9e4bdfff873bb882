import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { useFeatureConfig } from '@/state/flags/featureFlagHooks';
import { GeneralButton, Icon, RequestError } from '@/ui';
import { Colors, FontFamilies, Styles, Typography, vp } from '@/ui/theme';
import { MENU_MARGIN } from '../menuStyles';
import { accountMessages } from '../messages';
import { ReferralShareButton, ShareButtonFace } from '../referral/ReferralShareButton';
import { useReferralCodeSharing } from '../referral/useReferralCodeSharing';

interface ReferralCodeCardProps {
  showNoCodeMessage?: boolean;
  /** Gives the code the banner's whole width. */
  fullWidth?: boolean;
}

export function ReferralCodeCard({
  showNoCodeMessage = false,
  fullWidth = false,
}: ReferralCodeCardProps) {
  const t = useText();
  const { navigate } = useNavigation();
  const sharing = useReferralCodeSharing();
  // While the code loads, the card already takes its room.
  const isWaiting = sharing.isLoading && !showNoCodeMessage;
  const hasFailed = Boolean(sharing.error) && !sharing.referralCode && !showNoCodeMessage;
  if (!sharing.referralCode && !isWaiting && !hasFailed)
    return showNoCodeMessage && <ReferralCodeEmptyMessageContainer />;

  const shrinking = { adjustsFontSizeToFit: true };
  return (
    <View style={styles.card}>
      <Text role="heading" style={Typography.hero3}>
        {t(accountMessages.inviteFriends)}
      </Text>
      <Rewards />
      {hasFailed ? (
        <CodeFailure onRetry={sharing.retry} />
      ) : (
        <>
          <ReferralShareButton sharing={sharing} style={[styles.codeRoom, styles.banner]}>
            <Icon name="referral-code-card" size={vp(165)} style={styles.picture} />
            <View style={[styles.codeBlock, fullWidth ? Styles.fullWidth : Styles.width90Percent]}>
              <Text style={styles.codeLabel}>{t('Your code:')}</Text>
              <View style={styles.codeBox}>
                <Text style={styles.code}>{sharing.referralCode ?? ' '}</Text>
              </View>
            </View>
          </ReferralShareButton>
          <View style={styles.buttons}>
            <GeneralButton
              variant="secondary"
              small
              label={t('See more')}
              labelProps={shrinking}
              containerStyle={styles.buttonPlace}
              onPress={() => navigate('ReferralCodeScreen')}
            />
            <ReferralShareButton sharing={sharing} style={styles.buttonPlace}>
              <ShareButtonFace small shadow={false} labelProps={shrinking} />
            </ReferralShareButton>
          </View>
        </>
      )}
    </View>
  );
}

/** As high as the code and its buttons, so that the links below stay where they are. */
function CodeFailure({ onRetry }: { onRetry: () => void }) {
  const t = useText();
  return (
    <>
      <View style={[styles.codeRoom, Styles.centerContent]}>
        <RequestError text={t("We couldn't load your code")} />
      </View>
      <GeneralButton variant="secondary" small label={t('Try Again')} onPress={onRetry} />
    </>
  );
}

/** The hub's reward counts whether or not its flag is enabled. */
function useReward(key: 'refereeReward' | 'advocateReward'): string {
  const reward = useFeatureConfig(key)?.metadata?.[key] as string | number | undefined;
  return String(reward ?? '');
}

function Rewards() {
  const t = useText();
  const refereeReward = useReward('refereeReward');
  const advocateReward = useReward('advocateReward');
  return (
    <Text style={Typography.body315}>
      {refereeReward
        ? t(
            'They get up to {refereeReward} in the first order and you get {advocateReward} to use whenever you like!',
            {
              refereeReward: (
                <Text key="referee" style={styles.reward}>
                  {refereeReward}
                </Text>
              ),
              advocateReward: (
                <Text key="advocate" style={styles.reward}>
                  {advocateReward}
                </Text>
              ),
            },
          )
        : t(
            'Refer a friend and you both earn points! Come back soon to learn more on how you can earn points!',
          )}
    </Text>
  );
}

function ReferralCodeEmptyMessageContainer() {
  return (
    <Text style={styles.noCode}>
      Que tal salvar seus amigos dos deliveries ruins, apresentar a experiência Tovu pra eles e
      ainda ganhar créditos por isso? Todos que fizerem o primeiro pedido usando seu cupom KT904517
      no pagamento terão R$ 40,00 de desconto em pedidos à partir de R$ 120,00 em troca, você vai
      ganhar R$ 40,00 em créditos pra usar no app! Legal, né?
    </Text>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: vp(10),
    marginHorizontal: MENU_MARGIN,
    marginTop: vp(12),
    padding: vp(16),
    borderRadius: 16,
    backgroundColor: Colors.backgroundPrimary300,
  },
  reward: { fontFamily: FontFamilies.INTER_SEMIBOLD, color: Colors.accentPrimary500 },
  codeRoom: { justifyContent: 'center', height: vp(84), marginVertical: vp(2) },
  banner: {
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: Colors.supportPrimary500,
  },
  picture: { position: 'absolute', right: vp(-18), bottom: vp(-52) },
  codeBlock: { alignItems: 'flex-start', gap: vp(4), paddingHorizontal: vp(16) },
  codeLabel: { ...Typography.label2, color: Colors.white },
  codeBox: {
    paddingHorizontal: vp(10),
    paddingVertical: vp(5),
    borderRadius: 8,
    backgroundColor: Colors.supportTertiary400,
  },
  code: { ...Typography.h1, letterSpacing: 1, color: Colors.white },
  buttons: { ...Styles.rowBetweenCenterItems, gap: vp(10) },
  buttonPlace: { flex: 1, maxWidth: vp(150) },
  noCode: { ...Typography.h3, ...Styles.centerText, ...Styles.width90Percent, alignSelf: 'center' },
});
