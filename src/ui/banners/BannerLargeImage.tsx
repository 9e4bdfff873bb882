import { useState } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { WINDOW_WIDTH } from '@/platform/constants';
import { Badge, BADGE_BIG_SIZE, type BadgeProps } from '../badges/Badge';
import { Tag, TagPosition } from '../badges/Tag';
import { NimboImage, type PictureSource } from '../images/NimboImage';
import { RichText } from '../richText/RichText';
import { Colors } from '../theme/colors';
import { Styles } from '../theme/styles';
import { Typography } from '../theme/typography';
import { vp } from '../theme/vp';
import { BannerPlaceholder } from './BannerPlaceholder';
import { LARGE_BANNER_ASPECT_RATIO, LARGE_BANNER_WIDTH } from './sizes';

interface BannerLargeImageProps {
  source?: PictureSource;
  title?: string;
  /** An HTML fragment. */
  subtitle?: string;
  titleColor?: string;
  badge?: Omit<BadgeProps, 'style'>;
  /** The label of a sponsored campaign's tag. */
  adCampaignTagLabel?: string;
  /** Leaves room for the next banner of a lane to show at the edge. */
  isSwimlane?: boolean;
  onLoadEnd?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A large campaign banner; the caller makes it pressable. */
export function BannerLargeImage({
  source,
  title,
  subtitle,
  titleColor,
  badge,
  adCampaignTagLabel,
  isSwimlane = false,
  onLoadEnd,
  containerStyle,
}: BannerLargeImageProps) {
  const [isLoaded, setIsLoaded] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);
  // The campaign's colour suits its picture.
  const color = (!hasFailed && titleColor) || Colors.accentSecondary300;
  const picture = [
    styles.picture,
    {
      width: isSwimlane ? WINDOW_WIDTH * 0.75 : LARGE_BANNER_WIDTH,
      backgroundColor: Colors.supportPrimary100,
    },
  ];
  return (
    <View style={[Styles.alignSelfCenter, Styles.centerContent, containerStyle]}>
      <NimboImage
        source={source}
        contentFit="fill"
        onError={() => setHasFailed(true)}
        onLoadEnd={() => {
          setIsLoaded(true);
          onLoadEnd?.();
        }}
        style={picture}
      />
      {!isLoaded && <BannerPlaceholder style={picture} />}
      <Tag small position={TagPosition.bottomRight}>
        {adCampaignTagLabel}
      </Tag>
      <View style={Styles.absoluteFillZIndex1}>
        <View style={styles.texts}>
          <Text numberOfLines={2} style={[Typography.hero1, { color }]}>
            {title}
          </Text>
          <RichText
            text={subtitle}
            stylesheet={{ p: { ...Typography.regularMiddleText, fontFamily: undefined, color } }}
          />
        </View>
        {badge?.text ? <Badge {...badge} style={styles.badge} /> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { aspectRatio: LARGE_BANNER_ASPECT_RATIO, borderRadius: 20, overflow: 'hidden' },
  texts: { marginLeft: vp(25), marginTop: vp(25), marginRight: vp(100) },
  badge: { left: BADGE_BIG_SIZE / 4, bottom: BADGE_BIG_SIZE / 4 },
});
