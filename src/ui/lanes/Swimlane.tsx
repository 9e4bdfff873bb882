import { type ComponentRef, type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import {
  FlatList,
  type FlatListProps,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { generateTestID } from '../generateTestID';
import { Styles, WINDOW_WIDTH } from '../theme';
import { SwimlaneHeader } from './SwimlaneHeader';

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

export interface SwimlaneHandle<Item = unknown> {
  /** May reach past the last item. */
  getVisibleIndices: () => number[];
  /** The index after the last item that shows, even if only in part. */
  getEndIndex: () => number;
  measureInWindow: ComponentRef<typeof View>['measureInWindow'];
  /** Lets viewability callbacks with `waitForInteraction` fire before any scroll. */
  recordInteraction: () => void;
  getData: () => readonly Item[];
}

export interface SwimlaneProps<Item> extends Omit<FlatListProps<Item>, 'data'> {
  ref?: Ref<SwimlaneHandle<Item>>;
  data?: readonly Item[] | null;
  /** The width of one item including the space after it. */
  itemWidth: number;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  titleIcon?: ReactNode;
  expandText?: string;
  onExpandPress?: () => void;
  /** Called each time a drag or its momentum ends. */
  onScrollPositionChange?: (event: ScrollEvent) => void;
  /** Feed rows pass these three along; they must not reach the list. */
  containerType?: string;
  adCampaignTagLabel?: string;
  index?: number;
}

/** `paddingStart` outranks the other padding properties, whatever the order of the styles. */
function setsStartPadding(style: StyleProp<ViewStyle>): boolean {
  const { padding, paddingHorizontal, paddingLeft } = StyleSheet.flatten(style) ?? {};
  return (padding ?? paddingHorizontal ?? paddingLeft) !== undefined;
}

/** A titled, horizontally scrolling list. Renders nothing without items. */
export function Swimlane<Item>({
  ref,
  data,
  itemWidth,
  title,
  titleStyle,
  titleIcon,
  expandText,
  onExpandPress,
  onScrollPositionChange,
  contentContainerStyle,
  containerType: _containerType,
  adCampaignTagLabel: _adCampaignTagLabel,
  index: _index,
  ...listProps
}: SwimlaneProps<Item>) {
  const list = useRef<FlatList<Item>>(null);
  const frame = useRef<ComponentRef<typeof View>>(null);
  const offset = useRef(0);
  const items = data ?? [];

  useImperativeHandle(ref, () => ({
    getVisibleIndices: () => {
      const length = Math.min(items.length, Math.floor(WINDOW_WIDTH / itemWidth));
      // The offset is negative while the list bounces at its start.
      const first = Math.max(0, Math.round(offset.current / itemWidth));
      return Array.from({ length }, (_, position) => first + position);
    },
    getEndIndex: () => {
      const end = offset.current + WINDOW_WIDTH - Styles.paddingStart16.paddingStart;
      return Math.ceil(end / itemWidth);
    },
    measureInWindow: (done) => frame.current?.measureInWindow(done),
    recordInteraction: () => list.current?.recordInteraction(),
    getData: () => items,
  }));

  const recordOffset = (event: ScrollEvent) => {
    offset.current = event.nativeEvent.contentOffset.x;
  };
  const endScroll = (event: ScrollEvent) => {
    recordOffset(event);
    onScrollPositionChange?.(event);
  };

  if (items.length === 0) return null;
  return (
    <View ref={frame} collapsable={false} {...generateTestID('swimlane-container')}>
      {title ? (
        <SwimlaneHeader
          onPress={onExpandPress}
          title={title}
          titleStyle={titleStyle}
          titleIcon={titleIcon}
          expandText={expandText}
          containerStyle={contentContainerStyle}
        />
      ) : null}
      <FlatList
        ref={list}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={[
          !setsStartPadding(contentContainerStyle) && Styles.paddingStart16,
          contentContainerStyle,
        ]}
        data={items}
        onScroll={recordOffset}
        onMomentumScrollEnd={endScroll}
        onScrollEndDrag={endScroll}
        {...listProps}
      />
    </View>
  );
}
