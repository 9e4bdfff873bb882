import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { CampaignWidgetData } from '@/catalog/editorials/editorialRecords';
import { BADGE_BIG_SIZE, Badge, NimboImage, RichText } from '@/ui';
import { Colors, Styles, Typography, WINDOW_WIDTH, vp } from '@/ui/theme';
import type { ContentProps } from './contentProps';
import ExpandableFooterText from './parts/footerTexts';
import { ProductGridSheet } from './ProductGridSheet';

export const HEADER_ANIM_THRESHOLD = WINDOW_WIDTH / 1.8;
const PICTURE_HEIGHT = WINDOW_WIDTH / 2;
const LOGO_SIZE = vp(68);

export function CollectionContent(content: ContentProps) {
  return (
    <ProductGridSheet
      content={content}
      transparentUntil={HEADER_ANIM_THRESHOLD}
      firstRowStyle={styles.firstRow}
      header={
        <CollectionWidgetHeader
          title={content.displayTitle}
          titleColor={content.titleColor}
          header={content.headerTitle}
          subtitle={content.subtitle}
          badge={content.badge}
          source={content.imageSource}
          logoSource={content.logoSource}
        />
      }
    />
  );
}

interface CollectionWidgetHeaderProps extends Pick<
  CampaignWidgetData,
  'title' | 'titleColor' | 'subtitle' | 'badge' | 'source' | 'logoSource'
> {
  /** The collection's description. */
  header?: string;
}

const CollectionWidgetHeader = memo(function CollectionWidgetHeader({
  title,
  titleColor,
  header,
  subtitle,
  badge,
  source,
  logoSource,
}: CollectionWidgetHeaderProps) {
  const subtitleColor = titleColor || Colors.accentSecondary300;
  return (
    <>
      <View style={Styles.alignCenter}>
        <NimboImage source={source} style={styles.picture} />
        <Badge {...badge} style={styles.badge} />
        {logoSource && <NimboImage source={logoSource} style={styles.logo} />}
      </View>
      <View style={styles.texts}>
        <Text
          role="heading"
          numberOfLines={2}
          style={[styles.title, titleColor ? { color: titleColor } : undefined]}
        >
          {title}
        </Text>
        <RichText
          text={subtitle}
          style={styles.subtitle}
          stylesheet={{ p: [styles.subtitleText, { color: subtitleColor }] }}
        />
        <ExpandableFooterText text={header} color={titleColor} />
      </View>
    </>
  );
});

const styles = StyleSheet.create({
  firstRow: { marginTop: 0 },
  picture: {
    width: WINDOW_WIDTH,
    height: PICTURE_HEIGHT,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    borderBottomLeftRadius: 32,
    borderBottomRightRadius: 32,
  },
  badge: { right: BADGE_BIG_SIZE / 8, bottom: BADGE_BIG_SIZE / 4 },
  logo: {
    position: 'absolute',
    top: PICTURE_HEIGHT - vp(37),
    width: LOGO_SIZE,
    height: LOGO_SIZE,
    borderRadius: LOGO_SIZE / 2,
  },
  texts: { marginTop: vp(46), marginBottom: vp(16), marginHorizontal: vp(22) },
  title: { ...Typography.hero1, textAlign: 'center' },
  subtitle: { marginTop: vp(10), marginBottom: vp(16) },
  subtitleText: { ...Typography.regularMiddleText, textAlign: 'center' },
});
