import { StyleSheet } from 'react-native';
import { IS_IOS, WINDOW_WIDTH } from '@/platform/constants';
import { STATUS_BAR_HEIGHT } from '@/platform/device/device';
import { vp } from './vp';

/** How far footers and sticky containers stay from the bottom edge. */
export const BOTTOM_CONTAINER_OFFSET = IS_IOS ? 30 : 10;

const SPACE = vp(16);
const HALF_SPACE = SPACE / 2;

/** Layout styles that screens combine with their own. */
export const Styles = StyleSheet.create({
  flex1: { flex: 1 },
  justifyCenter: { justifyContent: 'center' },
  alignCenter: { alignItems: 'center' },
  alignStart: { alignItems: 'flex-start' },
  alignEnd: { alignItems: 'flex-end' },
  row: { flexDirection: 'row' },
  column: { flexDirection: 'column' },
  columnReverse: { flexDirection: 'column-reverse' },
  justifyEnd: { justifyContent: 'flex-end' },
  wrap: { flexWrap: 'wrap' },
  fullWidth: { width: '100%' },
  fullSize: { width: '100%', height: '100%' },
  centerText: { textAlign: 'center' },
  rightText: { textAlign: 'right' },
  centerContent: { justifyContent: 'center', alignItems: 'center' },
  rowCenterItems: { flexDirection: 'row', alignItems: 'center' },
  spaceBetween: { justifyContent: 'space-between' },
  hitSlop: { top: 5, right: 5, bottom: 5, left: 5 },
  absolutePosition: { position: 'absolute' },
  rowBetweenCenterItems: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
  },
  alignSelfCenter: { alignSelf: 'center' },
  flexCenterContent: { flex: 1, justifyContent: 'center', alignItems: 'center' },
  flexSpaceBetween: { flex: 1, justifyContent: 'space-between' },
  opacity0: { opacity: 0 },
  opacityHalf: { opacity: 0.5 },
  opacity1: { opacity: 1 },
  /** Takes no touches, and neither does what is inside. */
  inert: { pointerEvents: 'none' },
  width90Percent: { width: '90%' },
  separator: { height: 1, width: '100%' },
  fullHeight: { height: '100%' },
  absoluteFillZIndex1: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, zIndex: 1 },
  squareSize40: { width: vp(40), height: vp(40) },
  maxWidthWindowWidth: { paddingHorizontal: SPACE, maxWidth: WINDOW_WIDTH },
  bottomOffsetPadding0: { bottom: BOTTOM_CONTAINER_OFFSET, paddingBottom: 0 },
  paddingBottomBottomOffset: { paddingBottom: BOTTOM_CONTAINER_OFFSET, bottom: 0 },
  flexWhiteBackground: { flex: 1, backgroundColor: '#fff', paddingTop: STATUS_BAR_HEIGHT },
  bottom0: { bottom: 0 },
  paddingStart16: { paddingStart: SPACE },
  marginBottom8: { marginBottom: HALF_SPACE },
  paddingHorizontal16: { paddingHorizontal: SPACE },
  marginBottom16: { marginBottom: SPACE },
  marginTop16: { marginTop: SPACE },
  marginTop20: { marginTop: 20 },
  marginTop32: { marginTop: vp(32) },
  paddingHorizonMargin0: { paddingHorizontal: SPACE, marginTop: 0, marginBottom: 0 },
  margin0: { margin: 0 },
  marginBottom0: { marginBottom: 0 },
  paddingTop0: { paddingTop: 0 },
  marginTop6: { marginTop: 6 },
  marginTop10: { marginTop: vp(10) },
  marginTop8: { marginTop: HALF_SPACE },
  marginHorizontal20: { marginHorizontal: vp(20) },
  marginHorizontal16: { marginHorizontal: SPACE },
  marginHorizontal8: { marginHorizontal: HALF_SPACE },
  marginVertical8: { marginVertical: HALF_SPACE },
  marginBottom10: { marginBottom: 10 },
  marginBottom12: { marginBottom: vp(12) },
  marginRight5: { marginRight: vp(5) },
  marginRight8: { marginRight: vp(8) },
  marginLeft12: { marginLeft: vp(12) },
  marginLeft8: { marginLeft: 8 },
  marginLeft4: { marginLeft: vp(4) },
  grow0: { flexGrow: 0 },
});
