import { StyleSheet, Text } from 'react-native';
import { useText } from '@/i18n/useText';
import { Icon, LiveText, Touchable } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

interface AgeHeadingProps {
  isUnderAge: boolean;
  onLearnMore: () => void;
}

export function AgeHeading({ isUnderAge, onLearnMore }: AgeHeadingProps) {
  const t = useText();
  return (
    <>
      <LiveText role="heading" style={Typography.hero3}>
        {isUnderAge
          ? t('Oops, it looks like you are under 18.')
          : t('To continue, you must enter your date of birth.')}
      </LiveText>
      <Touchable onPress={onLearnMore} style={styles.link}>
        <Icon name="info" size={vp(18)} color={Colors.accentPrimary500} />
        <Text style={styles.linkText}>{t('Learn More')}</Text>
      </Touchable>
    </>
  );
}

const styles = StyleSheet.create({
  link: { ...Styles.rowCenterItems, alignSelf: 'flex-start', gap: vp(6), paddingVertical: vp(13) },
  linkText: { ...Typography.body4, color: Colors.accentPrimary500 },
});
