import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useText } from '@/i18n/useText';
import { MEDIUM_BORDER_RADIUS } from '@/platform/constants';
import { KeyboardAvoidingView } from '@/platform/device/KeyboardAvoidingView';
import { useKeyboard } from '@/platform/device/useKeyboard';
import { BackButton, Icon, type IconName, Touchable, generateTestID } from '@/ui';
import { Colors, Styles, vp } from '@/ui/theme';

const ZOOM_STEP = 2;
const SHADOW = '0px 1px 6px rgba(0, 22, 41, 0.2)';

interface MapContainerProps {
  /** The screen point of the pin's tip; the middle of the screen until the map has reported it. */
  cameraCenter?: { x: number; y: number };
  zoomCamera: number;
  onUpdateZoom: (zoom: number) => void;
  /** Without it there is no back button. */
  onBackPress?: () => void;
  toasts: ReactNode;
  /** The content of the footer. */
  children: ReactNode;
}

/** Everything that is drawn over the map. */
export function MapContainer({
  cameraCenter,
  zoomCamera,
  onUpdateZoom,
  onBackPress,
  toasts,
  children,
}: MapContainerProps) {
  const { top, bottom } = useSafeAreaInsets();
  const { keyboardShown } = useKeyboard();
  return (
    <>
      <View style={[styles.pin, cameraCenter && { left: cameraCenter.x, top: cameraCenter.y }]}>
        <Icon name="pin-map" size={48} />
      </View>
      {!keyboardShown && <ZoomContainer zoom={zoomCamera} onUpdateZoom={onUpdateZoom} />}
      {onBackPress && (
        <BackButton
          withBackground
          onPress={onBackPress}
          containerStyle={[Styles.squareSize40, { top: top + vp(8) }]}
        />
      )}
      <KeyboardAvoidingView style={styles.footer}>
        <View style={styles.toasts}>{toasts}</View>
        <View style={[styles.panel, { paddingBottom: (keyboardShown ? 0 : bottom) + vp(12) }]}>
          {children}
        </View>
      </KeyboardAvoidingView>
    </>
  );
}

interface ZoomContainerProps {
  zoom: number;
  onUpdateZoom: (zoom: number) => void;
}

function ZoomContainer({ zoom, onUpdateZoom }: ZoomContainerProps) {
  const t = useText();
  const button = (testID: string, icon: IconName, label: string, step: number) => (
    <Touchable
      {...generateTestID(testID)}
      accessibilityLabel={label}
      onPress={() => onUpdateZoom(zoom + step)}
      style={styles.zoomButton}
    >
      <Icon name={icon} size={20} />
    </Touchable>
  );
  const zoomIn = t('Zoom in');
  const zoomOut = t('Zoom out');
  return (
    <View style={styles.zoom}>
      {button('increase-zoom', 'plus-small', zoomIn, ZOOM_STEP)}
      {button('decrease-zoom', 'minus', zoomOut, -ZOOM_STEP)}
    </View>
  );
}

const styles = StyleSheet.create({
  // The margins put the drawing's tip on the point.
  pin: {
    position: 'absolute',
    left: '50%',
    top: '50%',
    marginLeft: -22,
    marginTop: -46,
    pointerEvents: 'none',
  },
  zoom: {
    position: 'absolute',
    right: '4%',
    top: '30%',
    borderRadius: vp(12),
    backgroundColor: Colors.backgroundPrimary10,
    boxShadow: SHADOW,
  },
  zoomButton: { ...Styles.centerContent, width: vp(44), height: vp(44) },
  footer: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  toasts: { gap: vp(8), padding: vp(12), pointerEvents: 'none' },
  panel: {
    paddingHorizontal: vp(20),
    paddingTop: vp(20),
    borderTopLeftRadius: MEDIUM_BORDER_RADIUS,
    borderTopRightRadius: MEDIUM_BORDER_RADIUS,
    backgroundColor: Colors.backgroundPrimary10,
    boxShadow: SHADOW,
  },
});
