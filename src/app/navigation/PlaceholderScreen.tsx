import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useIntl } from 'react-intl';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BackdropContainer, Button, Icon, ModalScreenWrapper } from '@/ui';
import { Colors } from '@/ui/theme/colors';
import { Styles } from '@/ui/theme/styles';
import { Typography } from '@/ui/theme/typography';
import { vp } from '@/ui/theme/vp';

type AnyRoute = RouteProp<Record<string, { presentation?: string } | undefined>>;

/** Stands where a screen is still to be built, presented as that screen will be. */
export function PlaceholderScreen() {
  const intl = useIntl();
  const navigation = useNavigation();
  const { name, params } = useRoute<AnyRoute>();
  const { top } = useSafeAreaInsets();

  const content = (
    <View style={[styles.content, { paddingTop: top }]}>
      <Icon name="basket-2" size={vp(120)} />
      <Text role="heading" style={[Typography.hero2, Styles.centerText]}>
        {intl.formatMessage({ defaultMessage: 'We are still stocking this shelf' })}
      </Text>
      <Text style={[Typography.body315, Styles.centerText]}>
        {intl.formatMessage({
          defaultMessage: 'This page opens soon. Thank you for your patience!',
        })}
      </Text>
      <Text style={[Typography.support, styles.route]}>{name}</Text>
      {navigation.canGoBack() && (
        <Button
          label={intl.formatMessage({ defaultMessage: 'Back' })}
          onPress={() => navigation.goBack()}
        />
      )}
    </View>
  );

  if (params?.presentation !== 'transparentModal') return content;
  return (
    <View style={Styles.flex1}>
      <BackdropContainer onPress={() => navigation.goBack()} />
      <ModalScreenWrapper onBottomSheetClose={() => navigation.goBack()}>
        {content}
      </ModalScreenWrapper>
    </View>
  );
}

const styles = StyleSheet.create({
  content: {
    ...Styles.flexCenterContent,
    gap: vp(16),
    padding: vp(32),
    backgroundColor: Colors.backgroundPrimary50,
  },
  route: { color: Colors.supportSecondary400 },
});
