import { StyleSheet } from 'react-native';
import { vp } from '../theme/vp';

export const styles = StyleSheet.create({
  loadingButtoncontainer: { width: vp(62), height: vp(62) },
  fullScreenLoadingContainer: {
    flex: 1,
    position: 'absolute',
    width: '100%',
    height: '100%',
    zIndex: 10000,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#00000050',
  },
  fullScreenAnimationStyle: { width: '25%', aspectRatio: 1 },
});
