import { memo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { BadgeProps } from '../badges/Badge';
import { Tag, TagPosition } from '../badges/Tag';
import { NimboImage, type NimboImageProps } from '../images/NimboImage';
import { DiscountTag } from '../productCard/DiscountTag';
import { RichText } from '../richText/RichText';
import { Colors } from '../theme/colors';
import { Styles } from '../theme/styles';
import { Typography } from '../theme/typography';
import { vp } from '../theme/vp';
import { BannerPlaceholder } from './BannerPlaceholder';
import { LARGE_BANNER_WIDTH, NARROW_BANNER_HEIGHT, SMALL_BANNER_HEIGHT } from './sizes';

interface BannerSmallProps extends Omit<NimboImageProps, 'id'> {
  title?: string;
  /** An HTML fragment. */
  subtitle?: string;
  titleColor?: string;
  subtitleColor?: string;
  badge?: Pick<BadgeProps, 'text'>;
  /** The label of a sponsored campaign's tag. */
  adCampaignTagLabel?: string;
  shape?: string;
  /** Campaign fields that must not be passed on to the image. */
  id?: string;
  onPress?: unknown;
  disabled?: boolean;
}

/** A small campaign banner, or a narrow one, which has no room for its title. */
export const BannerSmall = memo(function BannerSmall({
  title,
  subtitle,
  titleColor,
  subtitleColor,
  badge,
  adCampaignTagLabel,
  shape = 'banner-small',
  id: _id,
  onPress: _onPress,
  disabled: _disabled,
  onLoadEnd,
  ...picture
}: BannerSmallProps) {
  const [isLoaded, setIsLoaded] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);
  const isNarrow = shape === 'banner-narrow';
  // The campaign's colours suit its picture.
  const color = (!hasFailed && titleColor) || Colors.backgroundPrimary50;
  const size = [
    styles.picture,
    isNarrow && styles.narrow,
    // Keeps the title readable if the image fails to load.
    { backgroundColor: Colors.brandPrimary300 },
  ];
  return (
    <View style={styles.box}>
      <NimboImage
        {...picture}
        onError={() => setHasFailed(true)}
        onLoadEnd={() => {
          setIsLoaded(true);
          onLoadEnd?.();
        }}
        style={size}
      />
      {!isLoaded && <BannerPlaceholder style={size} />}
      <Tag small position={TagPosition.bottomRight}>
        {adCampaignTagLabel}
      </Tag>
      {/* The texts' colours suit the picture, not its placeholder. */}
      <View style={[Styles.absoluteFillZIndex1, Styles.row, !isLoaded && Styles.opacity0]}>
        <View style={styles.texts}>
          {title && !isNarrow ? (
            <Text numberOfLines={2} style={[Typography.hero1, styles.title, { color }]}>
              {title}
            </Text>
          ) : null}
          <RichText
            text={subtitle}
            style={styles.subtitle}
            stylesheet={{
              p: {
                ...Typography.boldButtonsText,
                fontFamily: undefined,
                color: (!hasFailed && subtitleColor) || color,
              },
            }}
          />
        </View>
        <View style={styles.room} />
        <DiscountTag style={{ backgroundColor: Colors.accentPrimary500 }} textColor={Colors.white}>
          {badge?.text}
        </DiscountTag>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', borderRadius: 16 },
  picture: { width: LARGE_BANNER_WIDTH, height: SMALL_BANNER_HEIGHT, borderRadius: 16 },
  narrow: { height: NARROW_BANNER_HEIGHT },
  texts: { flex: 4, justifyContent: 'center', paddingLeft: vp(25), paddingVertical: vp(14) },
  title: { textTransform: 'uppercase' },
  subtitle: { marginTop: vp(7) },
  room: { flex: 3 },
});
