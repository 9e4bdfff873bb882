import type { ViewStyle } from 'react-native';
import { IS_IOS } from '@/platform/constants';
import { Colors } from '../theme/colors';

/** A round button that floats over the top left corner of its screen. */
export const floatingButtonStyle: ViewStyle = {
  position: 'absolute',
  top: IS_IOS ? 50 : 30,
  left: 20,
  width: 38,
  height: 38,
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: Colors.backgroundPrimary50,
  borderRadius: 20,
  boxShadow: '0px 0.5px 4px rgba(0, 22, 41, 0.25)',
};
