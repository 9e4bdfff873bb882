import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import {
  AnimatedBadgeContainer,
  CircularProgressBar,
  EggShapes,
  EmptyProductsPlaceholder,
  NotificationDot,
  ProgressBar,
  SectionRowLoadingPlaceholder,
  WemuBadgeContainer,
} from '@/ui';
import { Colors, Styles, vp } from '@/ui/theme';
import { Sample } from './Sample';

export function ProgressSamples() {
  const slightlyOffSnap = useSharedValue(0.1);
  return (
    <Sample title="Progress and empty states">
      <ProgressBar accessibilityLabel="Plain bar" progress={0.6} />
      <ProgressBar accessibilityLabel="Bar in segments" progress={0.375} numberOfSegments={3} />
      <View style={Styles.rowCenterItems}>
        <CircularProgressBar />
        <NotificationDot />
      </View>
      <View style={Styles.rowBetweenCenterItems}>
        <View style={styles.carouselItem}>
          <EggShapes color={Colors.accentPrimary300} />
          <WemuBadgeContainer text="-30%" light={false} />
        </View>
        <View style={styles.carouselItem}>
          <EggShapes color={Colors.highlightPrimary200} />
          <AnimatedBadgeContainer text="New" light={false} animationValue={slightlyOffSnap} />
        </View>
      </View>
      <SectionRowLoadingPlaceholder />
      <EmptyProductsPlaceholder
        title="No orders yet"
        subTitle="What you order will be listed here."
        buttonLabel="Explore"
        style={Styles.paddingTop0}
      />
    </Sample>
  );
}

const styles = StyleSheet.create({ carouselItem: { width: vp(160) } });
