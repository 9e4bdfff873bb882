import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { AccountInput } from '@/screens/auth';
import { Icon, Touchable } from '@/ui';
import { Colors, vp } from '@/ui/theme';

interface AccountInputEditProps extends ComponentProps<typeof AccountInput> {
  editable: boolean;
  onEditPress: () => void;
}

/** A field that can be edited only after a press on its pencil. */
export function AccountInputEdit({ onEditPress, ...input }: AccountInputEditProps) {
  const t = useText();
  const { editable, label } = input;
  return (
    <View>
      <View style={!editable && styles.untouchable}>
        <AccountInput {...input} style={styles.text} />
      </View>
      <Touchable
        accessibilityLabel={t('Edit: {label}', { label })}
        aria-expanded={editable}
        onPress={onEditPress}
        style={styles.pencil}
      >
        <Icon
          name="edit"
          size={vp(20)}
          color={editable ? Colors.supportSecondary400 : Colors.supportPrimary300}
        />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  untouchable: { pointerEvents: 'none' },
  text: { paddingRight: vp(44) },
  pencil: {
    position: 'absolute',
    top: vp(4),
    right: 0,
    width: vp(44),
    height: vp(44),
    alignItems: 'flex-end',
    justifyContent: 'center',
  },
});
