import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { WINDOW_WIDTH } from '@/platform/constants';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { Colors } from '../theme/colors';
import { Styles } from '../theme/styles';
import { Typography } from '../theme/typography';
import { vp } from '../theme/vp';

interface QuickLinkProps {
  icon?: ReactNode;
  text: string;
  onPress?: () => void;
  notification?: ReactNode;
  disabled?: boolean;
  /** Draws only the text, as a link; `disabled` and `testID` are ignored. */
  isGreenText?: boolean;
  testID?: string;
}

/** A row of the account menu. */
export function QuickLink({
  icon,
  text,
  onPress,
  notification,
  disabled = false,
  isGreenText = false,
  testID,
}: QuickLinkProps) {
  if (isGreenText) {
    return (
      <Touchable testID="quick-link-button" onPress={onPress}>
        <Text style={styles.link}>{text}</Text>
      </Touchable>
    );
  }
  return (
    <Touchable testID={testID} onPress={onPress} disabled={disabled} style={styles.row}>
      <View style={[styles.content, disabled && Styles.opacityHalf]}>
        <View style={styles.iconHolder}>{icon}</View>
        <Text numberOfLines={1} style={styles.text}>
          {text}
        </Text>
        {Boolean(notification) && <View style={Styles.marginLeft12}>{notification}</View>}
        <View style={styles.chevron}>
          <Icon name="chevron-right" />
        </View>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  link: {
    ...Typography.titleSmall2,
    color: Colors.accentPrimary400,
    textDecorationLine: 'underline',
  },
  row: {
    width: '100%',
    maxWidth: WINDOW_WIDTH,
    height: 50,
    paddingHorizontal: 20,
    marginBottom: vp(16),
  },
  content: { ...Styles.rowCenterItems, flex: 1 },
  iconHolder: {
    ...Styles.centerContent,
    ...Styles.squareSize40,
    borderRadius: vp(20),
    marginRight: vp(18),
    backgroundColor: Colors.supportPrimary50,
  },
  text: { ...Typography.body1, flexShrink: 1 },
  chevron: { flexGrow: 1, alignItems: 'flex-end' },
});
