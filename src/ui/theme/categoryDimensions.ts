import { StyleSheet } from 'react-native';
import { vp } from './vp';

export const CATEGORY_WIDTH_LARGE = vp(94);
export const CATEGORY_WIDTH_SWIMLANE = vp(94);
export const CATEGORY_MARGIN_RIGHT_SWIMLANE = vp(14);
export const CATEGORY_SMALL_IMAGE_RADIUS = 6;
export const CATEGORY_SWIMLANE_CONTAINER_HEIGHT = vp(149);

const titlePlaceholder = { height: vp(17), borderRadius: 5 };

/** A tile of the category grid. */
export const bigStyles = StyleSheet.create({
  container: { marginVertical: 10, alignItems: 'center', justifyContent: 'center' },
  title: { width: CATEGORY_WIDTH_LARGE, alignSelf: 'center', textAlign: 'center' },
  titlePlaceholder,
  image: {
    width: CATEGORY_WIDTH_LARGE,
    height: CATEGORY_WIDTH_LARGE,
    borderRadius: 10,
    marginBottom: 10,
  },
  lastItem: {},
});

/** A tile of a category lane. */
export const swimlaneItemStyle = StyleSheet.create({
  container: { marginTop: 10, marginRight: CATEGORY_MARGIN_RIGHT_SWIMLANE },
  title: { width: CATEGORY_WIDTH_SWIMLANE, alignSelf: 'center', textAlign: 'center' },
  titlePlaceholder,
  image: {
    width: CATEGORY_WIDTH_SWIMLANE,
    height: CATEGORY_WIDTH_SWIMLANE,
    borderRadius: 10,
    marginBottom: 6,
  },
  lastItem: { marginRight: 0 },
});
