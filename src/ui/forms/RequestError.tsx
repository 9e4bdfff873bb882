import { StyleSheet, Text } from 'react-native';
import { Colors, Styles, Typography } from '../theme';

/** Says that something could not be loaded or saved. */
export function RequestError({ text }: { text: string }) {
  return (
    <Text role="alert" style={styles.text}>
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  text: { ...Typography.subtitle2, ...Styles.centerText, color: Colors.systemError400 },
});
