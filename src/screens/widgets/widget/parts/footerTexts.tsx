import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { IS_IOS } from '@/platform/constants';
import {
  AfterAnimationFrame,
  AfterInteractions,
  EXPANDED,
  ExpandableView,
  RichText,
  convertUrlsToLinks,
} from '@/ui';
import { Colors, Typography, vp } from '@/ui/theme';
import { useCampaignTrackerArgs } from '../contentProps';

const COLLAPSED_HEIGHT = vp(36);
const EXPAND_DURATION_MS = IS_IOS ? 250 : 10;

interface ExpandableFooterTextProps {
  /** An HTML fragment. */
  text?: string;
  style?: StyleProp<ViewStyle>;
  collapsedHeight?: number;
  color?: string;
  duration?: number;
}

/** A campaign's description, collapsed to two lines at first. */
export default memo(function ExpandableFooterText({
  text,
  style = styles.description,
  collapsedHeight = COLLAPSED_HEIGHT,
  color = Colors.supportSecondary600,
  duration = EXPAND_DURATION_MS,
}: ExpandableFooterTextProps) {
  const campaign = useCampaignTrackerArgs();
  const onChange = (state: string) => {
    if (state === EXPANDED) AnalyticsService.trackViewMoreDescriptionClicked(campaign ?? {});
  };
  if (!text) return null;
  return (
    <View style={style}>
      <AfterAnimationFrame>
        <ExpandableView config={{ collapsedHeight, duration, onChange }}>
          <RichText text={convertUrlsToLinks(text)} stylesheet={{ p: [styles.text, { color }] }} />
        </ExpandableView>
      </AfterAnimationFrame>
    </View>
  );
});

/** A campaign's disclaimer, cut to two lines. */
export const FooterText = memo(function FooterText({ text }: { text?: string }) {
  return (
    <View style={styles.disclaimer}>
      <AfterInteractions>
        <RichText
          text={text}
          textComponentProps={{ numberOfLines: 2 }}
          stylesheet={{ p: styles.text }}
        />
      </AfterInteractions>
    </View>
  );
});

const styles = StyleSheet.create({
  description: { minHeight: vp(38) },
  disclaimer: { width: '100%', marginVertical: vp(10) },
  text: { ...Typography.regularMiddleText, color: Colors.supportSecondary600 },
});
