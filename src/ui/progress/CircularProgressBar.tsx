import { StyleSheet } from 'react-native';
import circularLoader from '@/assets/animations/circularLoader.json';
import { LottiePlayer } from '@/platform/lottie/LottiePlayer';
import { Styles, vp } from '../theme';
import { LoadingView } from './LoadingView';

export function CircularProgressBar() {
  return (
    <LoadingView testID="circular-progress-bar" style={styles.box}>
      <LottiePlayer
        source={circularLoader}
        autoPlay
        loop
        isMeaningful
        resizeMode="cover"
        style={styles.player}
      />
    </LoadingView>
  );
}

const styles = StyleSheet.create({
  box: { ...Styles.centerContent, maxHeight: vp(100) },
  player: { width: vp(170), height: vp(170) },
});
