import type { ReactNode } from 'react';
import {
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Dialog, DialogCloseButton, GeneralButton, Icon } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

interface HubChangeModalProps {
  open: boolean;
  /** Called by the button and by the close cross. */
  onPress: () => void;
  /** Called after every dismissal, and once when the dialog mounts closed. */
  onClose?: () => void;
  title: string;
  subtitle?: string;
  body?: string;
  icon?: ReactNode;
  /** The style of the text area's content. */
  containerStyle?: StyleProp<ViewStyle>;
  buttonLabel: string;
  disableCloseButton?: boolean;
}

/** A notice with one button. Only its owner closes it. */
export function HubChangeModal({
  open,
  onPress,
  onClose,
  title,
  subtitle,
  body,
  icon = <Icon name="hub-change" size={vp(80)} />,
  containerStyle,
  buttonLabel,
  disableCloseButton = false,
}: HubChangeModalProps) {
  const { height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  // On a short phone, a long text would push the cross and the button under the system's bars.
  const maxHeight = height - top - bottom;
  return (
    <Dialog
      testID="hub-change-modal"
      accessibilityLabel={title}
      useSafeArea
      ignoreBackgroundPress
      visible={open}
      onDialogDismissed={onClose}
    >
      <View style={[styles.card, { maxHeight }]}>
        {!disableCloseButton && <DialogCloseButton onPress={onPress} />}
        <View style={styles.illustration}>
          <View style={styles.oval} />
          {icon}
        </View>
        <ScrollView
          style={styles.textArea}
          contentContainerStyle={[styles.texts, !subtitle && styles.titleAlone, containerStyle]}
        >
          <Text role="heading" style={[Typography.hero316, Styles.centerText]}>
            {title}
          </Text>
          {Boolean(subtitle) && (
            <Text style={[Typography.body3, Styles.centerText]}>{subtitle}</Text>
          )}
          {Boolean(body) && <Text style={[Typography.body1, styles.body]}>{body}</Text>}
        </ScrollView>
        <GeneralButton label={buttonLabel} onPress={() => onPress()} />
      </View>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: vp(20),
    padding: vp(24),
    borderRadius: 16,
    backgroundColor: Colors.backgroundPrimary50,
  },
  illustration: { ...Styles.centerContent, alignSelf: 'center', height: vp(104) },
  oval: {
    position: 'absolute',
    width: vp(104),
    height: vp(104),
    borderRadius: vp(52),
    backgroundColor: Colors.highlightPrimary50,
    transform: [{ scaleX: 1.3 }],
  },
  textArea: { flexGrow: 0, maxHeight: vp(450) },
  texts: { gap: vp(12) },
  titleAlone: { paddingVertical: vp(16) },
  body: { textAlign: 'center', lineHeight: vp(24) },
});
