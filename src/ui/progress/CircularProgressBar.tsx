import { StyleSheet, View } from 'react-native';
import circularLoader from '@/assets/animations/circularLoader.json';
import { LottiePlayer } from '@/platform/lottie/LottiePlayer';
import { Styles, vp } from '../theme';
import { useLoadingLabel } from './Spinner';

export function CircularProgressBar() {
  return (
    <View
      role="progressbar"
      accessibilityLabel={useLoadingLabel()}
      testID="circular-progress-bar"
      style={styles.box}
    >
      <LottiePlayer
        source={circularLoader}
        autoPlay
        loop
        isMeaningful
        resizeMode="cover"
        style={styles.player}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { ...Styles.centerContent, maxHeight: vp(100) },
  player: { width: vp(170), height: vp(170) },
});
