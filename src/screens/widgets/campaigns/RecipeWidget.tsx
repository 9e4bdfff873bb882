import { useState } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import type { CampaignWidgetData } from '@/catalog/editorials/editorialRecords';
import {
  Badge,
  BADGE_BIG_SIZE,
  BannerPlaceholder,
  Icon,
  LARGE_BANNER_ASPECT_RATIO,
  NimboImage,
  Tag,
  TagPosition,
} from '@/ui';
import { Colors, ITEM_WIDTH_RECIPE, Styles, Typography, vp } from '@/ui/theme';

export const WIDGET_TITLE_NUMBER_OF_LINES = 1;
const TEXT_WIDTH = vp(230);
const EGG_COLOR = '#CDDDFF';

interface RecipeWidgetProps extends Pick<
  CampaignWidgetData,
  'title' | 'subtitle' | 'titleColor' | 'widgetColor' | 'source' | 'badge'
> {
  adCampaignTagLabel?: string;
  onLoadEnd?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/** The card of a recipe; the caller makes it pressable. */
export function RecipeWidget({
  title,
  subtitle,
  titleColor,
  widgetColor,
  source,
  badge,
  adCampaignTagLabel,
  onLoadEnd,
  containerStyle,
}: RecipeWidgetProps) {
  const [isLoaded, setIsLoaded] = useState(false);
  const color = titleColor || Colors.supportPrimary300;
  const backgroundColor = widgetColor || Colors.backgroundPrimary10;
  return (
    <View testID="recipe" style={[styles.card, { backgroundColor }, containerStyle]}>
      <View style={styles.eggLayer}>
        <View style={styles.egg}>
          <Icon name="main-shape" color={EGG_COLOR} size={vp(420)} />
        </View>
      </View>
      <View style={styles.window}>
        <NimboImage
          source={source}
          style={styles.picture}
          onLoadEnd={() => {
            setIsLoaded(true);
            onLoadEnd?.();
          }}
        />
      </View>
      <View style={StyleSheet.absoluteFill}>
        <View style={styles.texts}>
          <View style={styles.subtitleRow}>
            <Icon name="ingredients" color={color} />
            <Text style={[Typography.destac, { color }]}>{subtitle}</Text>
          </View>
          <Text numberOfLines={WIDGET_TITLE_NUMBER_OF_LINES} style={[styles.title, { color }]}>
            {title}
          </Text>
        </View>
        {badge?.text ? <Badge {...badge} style={styles.badge} /> : null}
      </View>
      {source && !isLoaded && <BannerPlaceholder style={styles.placeholder} />}
      <Tag small position={TagPosition.bottomRight}>
        {adCampaignTagLabel}
      </Tag>
    </View>
  );
}

const rounded = { width: ITEM_WIDTH_RECIPE, borderRadius: 20, overflow: 'hidden' } as const;

const styles = StyleSheet.create({
  card: { ...rounded, height: vp(270), alignItems: 'flex-start' },
  eggLayer: { ...rounded, position: 'absolute', height: vp(280) },
  egg: { position: 'absolute', top: vp(-230), left: vp(-50), transform: [{ rotate: '35deg' }] },
  window: {
    width: vp(250),
    height: '65%',
    overflow: 'hidden',
    // Half the height: a larger radius makes the browser shrink the top left corner with it.
    borderTopRightRadius: vp(88),
    borderBottomRightRadius: vp(88),
    borderTopLeftRadius: 40,
  },
  picture: { position: 'absolute', right: 0, bottom: 0, width: vp(336), height: '100%' },
  texts: { marginLeft: vp(25), marginRight: vp(100), marginTop: vp(186) },
  // As wide as the title: the block's margins alone would wrap the line on a narrow phone.
  subtitleRow: { ...Styles.rowCenterItems, width: TEXT_WIDTH, gap: vp(5), marginBottom: vp(8) },
  // Without `maxWidth`, the browser limits a one-line text to its parent's width.
  title: { ...Typography.h1, width: TEXT_WIDTH, maxWidth: TEXT_WIDTH },
  badge: { right: BADGE_BIG_SIZE / 4, bottom: BADGE_BIG_SIZE / 4 },
  placeholder: { ...rounded, aspectRatio: LARGE_BANNER_ASPECT_RATIO },
});
