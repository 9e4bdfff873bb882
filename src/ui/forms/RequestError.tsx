import { StyleSheet } from 'react-native';
import { LiveText } from '../feedback/LiveText';
import { Colors, Styles, Typography, vp } from '../theme';

/** Says under a form's fields that saving them has failed. */
export function RequestError({ text }: { text: string }) {
  if (!text) return null;
  return (
    <LiveText role="alert" style={styles.text}>
      {text}
    </LiveText>
  );
}

const styles = StyleSheet.create({
  text: {
    ...Typography.subtitle2,
    ...Styles.centerText,
    marginTop: vp(8),
    color: Colors.systemError400,
  },
});
