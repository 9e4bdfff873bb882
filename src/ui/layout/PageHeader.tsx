import { StyleSheet, Text, View } from 'react-native';
import { BackButton } from '../buttons/BackButton';
import { generateTestID } from '../generateTestID';
import { Styles, Typography, vp } from '../theme';

interface PageHeaderProps {
  title?: string;
  titleTestID?: string;
  /** Without it there is no back button. */
  onBackPress?: () => void;
  backButtonTestID?: string;
}

/** The top of a page, below the status bar: its title in the middle, and the way back. */
export function PageHeader({ title, titleTestID, onBackPress, backButtonTestID }: PageHeaderProps) {
  return (
    <View style={styles.bar}>
      {onBackPress && (
        <BackButton testID={backButtonTestID} onPress={onBackPress} containerStyle={styles.back} />
      )}
      {title ? (
        <Text
          {...(titleTestID && generateTestID(titleTestID))}
          role="heading"
          numberOfLines={1}
          adjustsFontSizeToFit
          style={styles.title}
        >
          {title}
        </Text>
      ) : null}
    </View>
  );
}

const BACK_SIZE = vp(44);
const SIDE = vp(4);

const styles = StyleSheet.create({
  bar: { justifyContent: 'center', height: vp(44), paddingHorizontal: BACK_SIZE + SIDE },
  back: { position: 'absolute', left: SIDE, width: BACK_SIZE, height: BACK_SIZE },
  title: { ...Typography.h1, ...Styles.centerText },
});
