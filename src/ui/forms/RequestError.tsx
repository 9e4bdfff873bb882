import { StyleSheet } from 'react-native';
import { LiveText } from '../feedback/LiveText';
import { Colors, Styles, Typography } from '../theme';

/** Says that something could not be loaded or saved. */
export function RequestError({ text }: { text: string }) {
  return (
    <LiveText role="alert" style={styles.text}>
      {text}
    </LiveText>
  );
}

const styles = StyleSheet.create({
  text: { ...Typography.subtitle2, ...Styles.centerText, color: Colors.systemError400 },
});
