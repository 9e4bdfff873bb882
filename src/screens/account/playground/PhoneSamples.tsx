/*
 * Tries out what the platform provides rather than the design system: the alert, the share sheet,
 * a snapping scroll view and pull to refresh. The last two keep a little state of their own and
 * print it, so that the effect of a gesture can be read on the screen.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { showAlert } from '@/platform/device/alert';
import { share } from '@/platform/device/share';
import { RefreshControl } from '@/platform/scrolling/RefreshControl';
import { Button } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { Sample, SampleRow } from './Sample';

/**
 * Serves as snap interval, page width and divisor for the page number. The three must agree, or
 * the scroll would stop between pages.
 */
const PAGE_WIDTH = 200;
const PAGES = [1, 2, 3, 4, 5, 6];

export function PhoneSamples() {
  return (
    <Sample title="From the phone">
      <SampleRow>
        <Button label="Alert" onPress={() => showAlert('Your order is here', 'Come and get it.')} />
        <Button label="Share sheet" onPress={() => void share({ message: 'Try Tovu!' })} />
      </SampleRow>
      <SnappingSample />
      <RefreshSample />
    </Sample>
  );
}

function SnappingSample() {
  // Counted from 1 and updated once the scroll has come to rest: an offset of 400 gives 1 + 400 /
  // 200, page 3. Rounding absorbs small deviations, so 399.6 also gives 3.
  const [page, setPage] = useState(1);
  return (
    <>
      <ScrollView
        testID="playground-pager"
        horizontal
        showsHorizontalScrollIndicator={false}
        snapToInterval={PAGE_WIDTH}
        onMomentumScrollEnd={({ nativeEvent }) =>
          setPage(1 + Math.round(nativeEvent.contentOffset.x / PAGE_WIDTH))
        }
      >
        {PAGES.map((number) => (
          <View key={number} style={styles.page}>
            <Button label={`Page ${number}`} onPress={() => showAlert(`Page ${number}`)} />
          </View>
        ))}
      </ScrollView>
      <Text style={Typography.body3}>{`Stopped at page ${page}`}</Text>
    </>
  );
}

function RefreshSample() {
  // The number of pulls so far. Nothing is loaded, so refreshing stays false and the count is the
  // visible result.
  const [count, setCount] = useState(0);
  return (
    <View style={styles.refreshable}>
      <ScrollView
        refreshControl={<RefreshControl refreshing={false} onRefresh={() => setCount(count + 1)} />}
        contentContainerStyle={Styles.flexCenterContent}
      >
        <Text style={Typography.body3}>{`Pull to refresh (${count})`}</Text>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { width: PAGE_WIDTH, paddingRight: vp(12) },
  refreshable: {
    height: vp(120),
    borderRadius: vp(16),
    borderWidth: 1,
    borderColor: Colors.accentSecondary100,
  },
});
