import type { ReactNode } from 'react';
import { StyleSheet, Text, type TextStyle, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import type { CampaignScreenData } from '@/catalog/editorials/editorialRecords';
import { useText } from '@/i18n/useText';
import { MEDIUM_BORDER_RADIUS } from '@/platform/constants';
import { Icon, type IconName, InViewPort, NimboImage } from '@/ui';
import { Colors, Styles, Typography, WINDOW_WIDTH, vp } from '@/ui/theme';

const FADE = { duration: 200, easing: Easing.bezier(0.42, 0, 1, 1) };
/** Above this sum of text lengths and products, the time is set smaller. */
const LONG_ROW_THRESHOLD = 5;

interface RecipeHeaderProps extends Pick<
  CampaignScreenData,
  'title' | 'titleColor' | 'imageSource' | 'totalTime' | 'servings'
> {
  ingredientCount: number;
  isAtTop: boolean;
  onAtTopChange: (isAtTop: boolean) => void;
  onTitleWrapChange: (wraps: boolean) => void;
}

/** What stands above a recipe's tabs. It takes no touches, so a drag scrolls the page under it. */
export function RecipeHeader({
  title,
  titleColor,
  imageSource,
  totalTime = '',
  servings = '',
  ingredientCount,
  isAtTop,
  onAtTopChange,
  onTitleWrapChange,
}: RecipeHeaderProps) {
  const t = useText();
  const fade = useAnimatedStyle(() => ({ opacity: withTiming(isAtTop ? 1 : 0, FADE) }), [isAtTop]);
  const isLongRow = totalTime.length + ingredientCount + servings.length > LONG_ROW_THRESHOLD;
  return (
    <View style={styles.header}>
      <InViewPort onChange={onAtTopChange}>
        <View style={styles.marker} />
      </InViewPort>
      <Animated.View style={fade}>
        <WidgetContentHeader imageSource={imageSource} />
      </Animated.View>
      <View style={styles.titleBlock}>
        <Text
          role="heading"
          onTextLayout={({ nativeEvent }) => onTitleWrapChange(nativeEvent.lines.length > 1)}
          style={[styles.title, titleColor ? { color: titleColor } : undefined]}
        >
          {title}
        </Text>
        <View style={styles.facts}>
          {totalTime ? (
            <Fact icon="timer" textStyle={isLongRow ? Typography.subtitle113 : undefined}>
              {totalTime} {t('min')}
            </Fact>
          ) : null}
          <Fact icon="ingredients">
            {ingredientCount} {t('ingredients')}
          </Fact>
          {servings ? (
            <Fact icon="user">
              {servings}{' '}
              {t('{servingCount, plural, one {serving} other {servings}}', {
                servingCount: Number.parseInt(servings, 10),
              })}
            </Fact>
          ) : null}
        </View>
      </View>
    </View>
  );
}

function WidgetContentHeader({ imageSource }: Pick<CampaignScreenData, 'imageSource'>) {
  return (
    <View style={styles.pictureBox}>
      {imageSource && <NimboImage source={imageSource} style={styles.picture} />}
    </View>
  );
}

interface FactProps {
  icon: IconName;
  textStyle?: TextStyle;
  children: ReactNode;
}

function Fact({ icon, textStyle, children }: FactProps) {
  return (
    <View style={styles.fact}>
      <Icon name={icon} size={vp(18)} color={Colors.supportPrimary300} />
      <Text style={[Typography.subtitle1, textStyle]}>{children}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { pointerEvents: 'none' },
  marker: { height: 0.1 },
  pictureBox: { height: vp(150) },
  picture: {
    top: vp(-72),
    width: WINDOW_WIDTH,
    height: vp(200),
    borderBottomLeftRadius: MEDIUM_BORDER_RADIUS,
    borderBottomRightRadius: MEDIUM_BORDER_RADIUS,
  },
  titleBlock: { minHeight: vp(65), paddingHorizontal: vp(25) },
  title: { ...Typography.hero2, marginBottom: vp(15) },
  facts: { ...Styles.rowCenterItems, gap: vp(10) },
  fact: { ...Styles.rowCenterItems, gap: vp(5) },
});
