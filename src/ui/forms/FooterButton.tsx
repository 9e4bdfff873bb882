import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { useText } from '@/i18n/useText';
import { GeneralButton } from '../buttons/GeneralButton';
import { vp } from '../theme/vp';

export type FooterButtonProps = ComponentProps<typeof GeneralButton>;

/** The main action that floats at the bottom of a sheet; "Confirm" unless it has a `label`. */
export function FooterButton({ label, ...props }: FooterButtonProps) {
  const t = useText();
  return (
    <GeneralButton
      label={label ?? t('Confirm')}
      buttonStyle={styles.button}
      containerStyle={styles.container}
      {...props}
    />
  );
}

const styles = StyleSheet.create({
  container: { paddingHorizontal: vp(6) },
  button: { height: vp(54) },
});
