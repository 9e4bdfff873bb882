import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { BackdropContainer, Button, Icon, ModalScreenWrapper } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

type AnyRoute = RouteProp<Record<string, { presentation?: string } | undefined>>;

interface PlaceholderProps {
  /** The button that leaves the placeholder. */
  children: ReactNode;
}

function Placeholder({ children }: PlaceholderProps) {
  const intl = useIntl();
  const { name } = useRoute();
  const { top } = useSafeAreaInsets();
  return (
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
      {children}
    </View>
  );
}

/** Shown for a screen that is not built yet, as a page or a sheet like that screen. */
export function PlaceholderScreen() {
  const intl = useIntl();
  const navigation = useNavigation();
  const { params } = useRoute<AnyRoute>();
  const close = useCloseSheet();
  const placeholder = (
    <Placeholder>
      {navigation.canGoBack() && (
        <Button label={intl.formatMessage({ defaultMessage: 'Back' })} onPress={close} />
      )}
    </Placeholder>
  );

  if (params?.presentation !== 'transparentModal') return placeholder;
  return (
    <View style={Styles.flex1}>
      <BackdropContainer onPress={close} />
      <ModalScreenWrapper onBottomSheetClose={close}>{placeholder}</ModalScreenWrapper>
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
  route: { color: Colors.supportSecondary600 },
});
