import loading from '@/assets/animations/loading.json';
import { LottiePlayer } from '@/platform/lottie/LottiePlayer';
import { LoadingView } from '../progress/LoadingView';
import { styles } from './loaderStyles';

/** Dims the whole of its parent while something loads. */
export function FullScreenLoader() {
  return (
    <LoadingView style={styles.fullScreenLoadingContainer}>
      <LottiePlayer
        source={loading}
        autoPlay
        loop
        isMeaningful
        resizeMode="contain"
        style={styles.fullScreenAnimationStyle}
      />
    </LoadingView>
  );
}
