import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { generateTestID } from '../generateTestID';
import { Colors, Typography, vp } from '../theme';

interface SectionHeaderProps {
  title?: string;
  id?: string | number;
  style?: StyleProp<TextStyle>;
}

/** The title of a section in a product list. */
export function SectionHeader({ title = '', id = '', style }: SectionHeaderProps) {
  return (
    <Text
      role="heading"
      {...generateTestID(`subcategory-section-header-${id}`)}
      style={[styles.title, style]}
    >
      {title}
    </Text>
  );
}

const styles = StyleSheet.create({
  title: {
    ...Typography.h1,
    width: '100%',
    paddingLeft: vp(5),
    paddingTop: vp(20),
    paddingBottom: vp(4),
    backgroundColor: Colors.backgroundPrimary50,
  },
});
