import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { MEDIUM_BORDER_RADIUS } from '@/platform/constants';
import { BADGE_BIG_SIZE, Badge, NimboImage, RichText } from '@/ui';
import { Colors, Typography, WINDOW_WIDTH, vp } from '@/ui/theme';
import type { ContentProps } from './contentProps';
import { CampaignTags } from './parts/CampaignTags';
import ExpandableFooterText from './parts/footerTexts';
import { ProductGridSheet, TEXT_INSET } from './ProductGridSheet';

/** The sheet of a large banner: its picture, with the title over it, above the products. */
export function BannerWidgetContent(content: ContentProps) {
  const { imageSource, headerTitle, titleColor } = content;
  const [hasPictureFailed, setHasPictureFailed] = useState(false);
  const header = (
    <>
      {imageSource ? (
        <View>
          <NimboImage
            source={imageSource}
            contentFit="fill"
            onError={() => setHasPictureFailed(true)}
            style={styles.picture}
          />
          {/* The campaign's colour suits its picture. */}
          <Overlay {...content} titleColor={hasPictureFailed ? undefined : titleColor} />
        </View>
      ) : (
        <View style={styles.headerRoom} />
      )}
      <View style={styles.texts}>
        <CampaignTags {...content} />
        <ExpandableFooterText text={headerTitle} />
      </View>
    </>
  );
  return <ProductGridSheet content={content} header={header} transparentUntil={vp(267)} />;
}

type OverlayProps = Pick<ContentProps, 'displayTitle' | 'subtitle' | 'titleColor' | 'badge'>;

function Overlay({ displayTitle, subtitle, titleColor, badge }: OverlayProps) {
  const subtitleColor = titleColor || Colors.supportSecondary600;
  return (
    <View style={styles.overlay}>
      <Text
        role="heading"
        numberOfLines={4}
        style={[Typography.hero1, { color: titleColor || Colors.supportPrimary400 }]}
      >
        {displayTitle}
      </Text>
      <RichText
        text={subtitle}
        style={styles.subtitle}
        textComponentProps={{ numberOfLines: 2 }}
        stylesheet={{ p: { ...Typography.regularMiddleText, color: subtitleColor } }}
      />
      <Badge {...badge} style={styles.badge} />
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { width: WINDOW_WIDTH, height: vp(300), borderRadius: MEDIUM_BORDER_RADIUS },
  // Without a picture, the tags would lie under the floating header's buttons.
  headerRoom: { height: vp(50) },
  texts: { marginTop: vp(16), paddingHorizontal: TEXT_INSET },
  overlay: { ...StyleSheet.absoluteFill, right: '40%', paddingLeft: vp(25), paddingTop: vp(65) },
  subtitle: { marginBottom: vp(10) },
  badge: { left: BADGE_BIG_SIZE / 4, bottom: BADGE_BIG_SIZE / 4 },
});
