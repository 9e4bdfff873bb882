import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useText } from '@/i18n/useText';
import { saidAs } from '@/platform/device/saidAs';
import type { DeliveryAddress } from '@/state/hub/hubTypes';
import { EASE_IN, Icon, type IconName, Spinner, Touchable, useTransitionStyle } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

const SHRINK_MS = 200;
const OPTIONS_FADE_MS = 600;

interface AddressCardProps {
  address: DeliveryAddress;
  /** The address in words. */
  line: string;
  labelToRender?: string;
  iconName?: IconName;
  isActiveAddress: boolean;
  isBeingChosen: boolean;
  isDisabled: boolean;
  hasOptions: boolean;
  onSelectAddressPress: (address: DeliveryAddress) => void;
  onEditAddressPress: (address: DeliveryAddress) => void;
  showDeleteAddressModal: (address: DeliveryAddress) => void;
}

interface PartProps extends AddressCardProps {
  isOpen: boolean;
  setIsOpen: (isOpen: boolean) => void;
}

export function AddressCard(props: AddressCardProps) {
  const [isOpen, setIsOpen] = useState(false);
  const partProps = { ...props, isOpen, setIsOpen };
  return (
    <View style={Styles.row}>
      <MainCard {...partProps} />
      {isOpen && <OptionsMenu {...partProps} />}
    </View>
  );
}

function MainCard({ address, isActiveAddress, isDisabled, isOpen, ...props }: PartProps) {
  const t = useText();
  const shrinking = useTransitionStyle('width', SHRINK_MS, EASE_IN);
  const openWidth = isActiveAddress ? '85%' : '75%';
  const label = props.labelToRender || address.route;

  return (
    <Animated.View
      style={[
        styles.card,
        isOpen && styles.open,
        { width: isOpen ? openWidth : '100%' },
        shrinking,
      ]}
    >
      <Touchable
        disabled={isDisabled}
        onPress={() => props.onSelectAddressPress(address)}
        style={styles.address}
      >
        <View style={styles.title}>
          <Icon name={props.iconName ?? 'other-address'} size={20} />
          <Text numberOfLines={1} style={styles.label}>
            {label}
          </Text>
          {isActiveAddress && (
            <View {...saidAs(t('selected'))}>
              <Icon name="ok" size={16} color={Colors.systemSuccess400} />
            </View>
          )}
          {props.isBeingChosen && <Spinner color={Colors.accentPrimary500} />}
        </View>
        <Text numberOfLines={1} style={styles.line}>
          {props.line}
        </Text>
      </Touchable>
      {props.hasOptions && (
        <Touchable
          accessibilityLabel={t('Options for {label}', { label })}
          aria-expanded={isOpen}
          disabled={isDisabled}
          touchArea={20}
          onPress={() => props.setIsOpen(!isOpen)}
        >
          <View style={isOpen && styles.turned}>
            <Icon name="dots-vertical" size={20} />
          </View>
        </Touchable>
      )}
    </Animated.View>
  );
}

function OptionsMenu({ address, isActiveAddress, isDisabled, setIsOpen, ...props }: PartProps) {
  const t = useText();
  const option = (icon: IconName, label: string, act: typeof props.onEditAddressPress) => (
    <Touchable
      accessibilityLabel={label}
      disabled={isDisabled}
      onPress={() => {
        setIsOpen(false);
        act(address);
      }}
      style={Styles.flexCenterContent}
    >
      <Icon name={icon} size={22} color={icon === 'trash' ? Colors.systemError400 : undefined} />
    </Touchable>
  );
  const deleteLabel = t('Delete');

  return (
    <Animated.View entering={FadeIn.duration(OPTIONS_FADE_MS)} style={styles.options}>
      {option('edit', t('Edit'), props.onEditAddressPress)}
      {!isActiveAddress && option('trash', deleteLabel, props.showDeleteAddressModal)}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: {
    ...Styles.rowCenterItems,
    paddingRight: vp(14),
    borderRadius: vp(16),
    borderWidth: 1,
    borderColor: Colors.supportSecondary100,
  },
  open: { backgroundColor: Colors.supportPrimary100 },
  address: { flex: 1, gap: vp(6), padding: vp(14) },
  title: { ...Styles.rowCenterItems, gap: vp(8) },
  label: { ...Typography.body1, flexShrink: 1 },
  line: { ...Typography.subtitle2, color: Colors.supportSecondary600 },
  turned: { transform: [{ rotate: '90deg' }] },
  options: { ...Styles.row, flex: 1, overflow: 'hidden' },
});
