/*
 * Shows the title and the button of the campaign in the middle of the egg carousel. The outer
 * component takes the active index from the emitter, looks the campaign up in the data and binds
 * the press to it. The inner one only draws what it is given, so it can also be used without a
 * carousel. Because the index arrives through the emitter, a snap reaches this component without
 * new props from its parent.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { CampaignWidgetData } from '@/catalog/editorials/editorialRecords';
import { useText } from '@/i18n/useText';
import { IS_IOS } from '@/platform/constants';
import { type CarouselEventEmitter, GeneralButton, Touchable } from '@/ui';
import { Colors, FontFamilies, Typography, vp } from '@/ui/theme';
import type { CampaignPressHandler } from '../campaigns/campaignEvents';
import { useEmitterValue } from './snapEvents';

interface EggBannerActiveContentProps {
  eventEmmiter: CarouselEventEmitter;
  data?: readonly CampaignWidgetData[];
  hideArrow?: boolean;
  onPress?: CampaignPressHandler;
  containerIndex?: number;
}

/** The title and button of the campaign that the carousel has snapped to. */
export const EggBannerActiveContent = memo(function EggBannerActiveContent({
  eventEmmiter,
  data = [],
  hideArrow,
  onPress,
  containerIndex,
}: EggBannerActiveContentProps) {
  const activeIndex = useEmitterValue(eventEmmiter);
  // Undefined when the list is empty or shorter than the index. The title is then blank and a
  // press does nothing.
  const campaign = data[activeIndex];
  return (
    <EggBannerActiveContentView
      title={campaign?.displayTitle}
      titleColor={campaign?.titleColor}
      hideArrow={hideArrow}
      onPress={() => campaign && onPress?.(campaign.id, activeIndex, containerIndex)}
    />
  );
});

interface EggBannerActiveContentViewProps {
  title?: string;
  titleColor?: string;
  /** Shows the title alone, as plain text. */
  hideArrow?: boolean;
  /**
   * Serves the title and the button alike, and is not used when `hideArrow` is set.
   */
  onPress?: () => void;
}

export function EggBannerActiveContentView({
  title,
  titleColor,
  hideArrow = false,
  onPress,
}: EggBannerActiveContentViewProps) {
  const t = useText();
  // Built once and placed either bare or inside a touchable. An empty `titleColor` takes the
  // default too.
  const heading = (
    <Text numberOfLines={1} style={[styles.title, { color: titleColor || Colors.brandPrimary400 }]}>
      {title}
    </Text>
  );
  // The pressable title is kept away from screen readers and keyboard focus because the button
  // does the same. The button's label includes the title instead, as in "EXPLORE: Summer", since
  // the word alone would not say what it opens.
  return (
    <View style={styles.column}>
      <View style={styles.titleHolder}>
        {hideArrow ? (
          heading
        ) : (
          <Touchable role="none" accessible={false} focusable={false} onPress={onPress}>
            {heading}
          </Touchable>
        )}
      </View>
      {!hideArrow && (
        <GeneralButton
          label={t('EXPLORE')}
          accessibilityLabel={title && `${t('EXPLORE')}: ${title}`}
          touchArea={6}
          onPress={onPress}
          containerStyle={styles.buttonHolder}
          buttonStyle={styles.button}
          labelStyle={styles.buttonLabel}
        />
      )}
    </View>
  );
}

/**
 * `box-none` lets touches beside the title and button fall through to the pressable egg behind
 * them. `minHeight` reserves one title line, so the button stays in place when a title is missing.
 */
const styles = StyleSheet.create({
  column: {
    alignItems: 'center',
    paddingHorizontal: vp(34),
    paddingTop: vp(10),
    pointerEvents: 'box-none',
  },
  titleHolder: {
    flexGrow: 1,
    maxWidth: '100%',
    justifyContent: 'center',
    paddingHorizontal: vp(4),
    minHeight: Typography.hero1.lineHeight + (IS_IOS ? vp(10) : 0),
  },
  title: { ...Typography.hero1, textAlign: 'center', textTransform: 'uppercase' },
  buttonHolder: { maxWidth: vp(120), marginTop: vp(8) },
  button: { height: vp(32), paddingVertical: 0, paddingHorizontal: vp(8) },
  buttonLabel: { fontFamily: FontFamilies.PRAKTIKA_BOLD, fontSize: vp(15), lineHeight: vp(16) },
});
