import type { ReactNode } from 'react';
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Touchable, type TouchableProps } from '../buttons/Touchable';
import { Colors, Styles, Typography } from '../theme';

interface SwimlaneHeaderProps {
  onPress?: () => void;
  title?: string;
  titleIcon?: ReactNode;
  titleStyle?: StyleProp<TextStyle>;
  expandText?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A lane's title, with a label such as "See All" at the right. */
export function SwimlaneHeader({
  onPress,
  title,
  titleIcon,
  titleStyle,
  expandText,
  containerStyle,
}: SwimlaneHeaderProps) {
  return (
    <View style={[styles.row, containerStyle]}>
      <TapArea
        onPress={onPress}
        // Beside a label that does the same, the title is a heading and no second button.
        {...(expandText && { role: 'none', accessible: false, focusable: false })}
        testID="product-cards-swimlane-main-text-button"
        style={styles.titlePart}
      >
        <Text
          role="heading"
          // The title of a part: the focus goes to a page's own title, which has level 1.
          aria-level={2}
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.75}
          style={[styles.title, titleStyle]}
        >
          {title}
        </Text>
        {titleIcon}
      </TapArea>
      {expandText ? (
        <TapArea
          accessibilityLabel={title && `${expandText}: ${title}`}
          onPress={onPress}
          testID="product-cards-swimlane-expand-text-button"
          style={Styles.marginLeft8}
        >
          <Text style={styles.expandText}>{expandText}</Text>
        </TapArea>
      ) : null}
    </View>
  );
}

interface TapAreaProps extends Pick<
  TouchableProps,
  'role' | 'accessible' | 'focusable' | 'accessibilityLabel'
> {
  onPress?: () => void;
  testID: string;
  style: ViewStyle;
  children: ReactNode;
}

function TapArea({ onPress, ...props }: TapAreaProps) {
  if (!onPress) return <View style={props.style}>{props.children}</View>;
  return <Touchable {...props} touchArea={10} onPress={() => onPress()} />;
}

const styles = StyleSheet.create({
  row: { ...Styles.rowBetweenCenterItems, paddingHorizontal: 20, marginBottom: 13 },
  titlePart: { ...Styles.rowCenterItems, flex: 1 },
  title: { ...Typography.hero3, flexShrink: 1 },
  expandText: { ...Typography.button1, color: Colors.accentPrimary500 },
});
