import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { useText } from '@/i18n/useText';
import { GeneralButton } from '../buttons/GeneralButton';
import { vp } from '../theme/vp';

export type FooterButtonProps = Omit<ComponentProps<typeof GeneralButton>, 'buttonStyle'>;

/** The main action below a sheet, form or list; "Confirm" unless it has a `label`. */
export function FooterButton({ label, ...props }: FooterButtonProps) {
  const t = useText();
  return <GeneralButton {...props} label={label ?? t('Confirm')} buttonStyle={styles.button} />;
}

const styles = StyleSheet.create({ button: { height: vp(54) } });
