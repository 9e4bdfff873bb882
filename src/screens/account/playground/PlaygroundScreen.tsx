/*
 * Switches between four galleries with a segmented control and passes the search text to those
 * that filter. The chosen segment and the search text live here, above the galleries, which are
 * mounted only while their segment is chosen.
 */
import { startTransition, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Colors, Styles, vp } from '@/ui/theme';
import { ColorsContainer } from './ColorsContainer';
import { ComponentsContainer } from './ComponentsContainer';
import { IconsContainer } from './IconsContainer';
import { PlaygroundSearch } from './PlaygroundSearch';
import { SegmentedControl } from './SegmentedControl';
import { TypographyContainer } from './TypographyContainer';

/**
 * The labels are also the values of the state, whose type is derived from this list; a new segment
 * needs a matching branch in the scroll view.
 */
const SEGMENTS = ['Main', 'Colors', 'Texts', 'Icons'] as const;

/** A staff screen that shows the whole design system. */
export function PlaygroundScreen() {
  const [segment, setSegment] = useState<(typeof SEGMENTS)[number]>('Main');
  // Kept apart from the segment, so a term typed under Colors still applies after switching to
  // Icons.
  const [searchText, setSearchText] = useState('');
  // Rendering hundreds of icons is slow; a transition keeps the control responsive.
  const choose = (chosen: typeof segment) => startTransition(() => setSegment(chosen));

  // The key gives each segment a new scroll view, which starts at the top instead of at the
  // previous segment's offset.
  return (
    <View style={styles.screen}>
      <View style={styles.head}>
        <SegmentedControl segments={SEGMENTS} onChange={choose} />
        {segment !== 'Main' && (
          <PlaygroundSearch searchText={searchText} setSearchText={setSearchText} />
        )}
      </View>
      <ScrollView key={segment} keyboardShouldPersistTaps="handled" style={Styles.flex1}>
        {segment === 'Main' && <ComponentsContainer />}
        {segment === 'Colors' && <ColorsContainer searchText={searchText} />}
        {segment === 'Texts' && <TypographyContainer />}
        {segment === 'Icons' && <IconsContainer searchText={searchText} />}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.backgroundPrimary50 },
  head: { gap: vp(12), padding: vp(16), paddingTop: vp(4) },
});
