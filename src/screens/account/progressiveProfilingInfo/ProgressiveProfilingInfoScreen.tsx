import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useRouteParams } from '@/navigation/useRouteParams';
import { GeneralButton, Sheet } from '@/ui';
import { Typography, vp } from '@/ui/theme';
import { accountMessages } from '../messages';

/** Explains why the surveys are asked and what happens to the answers. */
export function ProgressiveProfilingInfoScreen() {
  const { survey } = useRouteParams<'ProgressiveProfilingInfoScreen'>();
  const t = useText();
  const close = useCloseSheet();
  return (
    <Sheet
      title={survey?.name ?? t(accountMessages.surveyTitle)}
      headerTitleStyle={styles.title}
      headerPosition="left"
      hideHandle
      contentContainerStyle={styles.sheet}
      onClose={close}
      footer={<GeneralButton label={t(accountMessages.gotIt)} onPress={close} />}
    >
      <ProgressiveProfilingInfoContent />
    </Sheet>
  );
}

function ProgressiveProfilingInfoContent() {
  const t = useText();
  return (
    <View style={styles.content}>
      <Text role="heading" style={styles.heading}>
        {t('We want to give you the power to have what you want, when you want it, the smart way.')}
      </Text>
      <Text style={Typography.body315}>
        {t(
          "We want to get to know you a little better, to offer you an increasingly personalized experience. Let's go!",
        )}
      </Text>
      <Text role="heading" style={styles.heading}>
        {t('How will my data be used?')}
      </Text>
      <Text style={Typography.body315}>
        {t(
          'We will use your data in accordance with data processing guidelines. Data processing is all the activity we carry out with the collection of your personal data in accordance with the General Data Protection Law.',
        )}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { height: vp(490) },
  title: { textTransform: 'uppercase' },
  content: { gap: vp(8), paddingHorizontal: vp(16) },
  heading: { ...Typography.body1, marginTop: vp(14) },
});
