import { StyleSheet, Text, View } from 'react-native';
import { IS_ANDROID } from '@/platform/constants';
import { Icon, Toast, Touchable, generateTestID, useCopy } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

export const ADDRESS_LINE_HEIGHT = 35;

interface AddressToastProps {
  addressLabel?: string;
  editButtonLabel: string;
  formattedAddress: string;
  onPress: () => void;
}

/** The delivery address on one line, with the link that changes it. */
export function AddressToast({
  addressLabel,
  editButtonLabel,
  formattedAddress,
  onPress,
}: AddressToastProps) {
  const { copy, notice } = useCopy();
  return (
    <>
      <View style={styles.line}>
        <Icon name="pin-address" size={vp(17)} />
        <Text
          {...generateTestID('address-widget-label-text')}
          style={[Typography.subtitle1, Boolean(addressLabel) && styles.afterIcon]}
        >
          {addressLabel}
        </Text>
        <Text
          testID="address-widget-text"
          numberOfLines={1}
          selectable={!IS_ANDROID}
          onPress={IS_ANDROID ? () => copy(formattedAddress) : undefined}
          style={[Typography.subtitle2, Styles.flex1, styles.afterIcon]}
        >
          {formattedAddress}
        </Text>
        <Touchable touchArea={14} onPress={onPress} style={styles.edit}>
          <Text style={[Typography.body4, styles.editText]}>{editButtonLabel}</Text>
        </Touchable>
      </View>
      <Toast {...notice} style={styles.copied} />
    </>
  );
}

const styles = StyleSheet.create({
  line: { ...Styles.rowCenterItems, height: ADDRESS_LINE_HEIGHT, paddingBottom: 12 },
  afterIcon: { marginLeft: vp(6) },
  edit: { marginLeft: vp(16) },
  editText: { color: Colors.accentPrimary600 },
  copied: { position: 'absolute', top: 10, alignSelf: 'center' },
});
