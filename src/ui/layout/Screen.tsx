import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { generateTestID } from '../generateTestID';
import { Colors } from '../theme/colors';
import { Styles } from '../theme/styles';

interface ScreenProps {
  children?: ReactNode;
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** The frame of a page. It adds no safe-area padding: content may run under the status bar. */
export function Screen({
  children,
  backgroundColor = Colors.backgroundPrimary50,
  style,
  testID,
}: ScreenProps) {
  return (
    <View
      {...(testID && generateTestID(testID))}
      style={[Styles.flex1, { backgroundColor }, style]}
    >
      {children}
    </View>
  );
}
