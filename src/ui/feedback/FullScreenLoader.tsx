import { View } from 'react-native';
import loading from '@/assets/animations/loading.json';
import { LottiePlayer } from '@/platform/lottie/LottiePlayer';
import { useLoadingLabel } from '../progress/Spinner';
import { styles } from './loaderStyles';

/** Dims the whole of its parent while something loads. */
export function FullScreenLoader() {
  return (
    <View
      role="progressbar"
      accessibilityLabel={useLoadingLabel()}
      style={styles.fullScreenLoadingContainer}
    >
      <LottiePlayer
        source={loading}
        autoPlay
        loop
        isMeaningful
        resizeMode="contain"
        style={styles.fullScreenAnimationStyle}
      />
    </View>
  );
}
