import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CampaignWidgetData } from '@/catalog/editorials/editorialRecords';
import { IS_IOS } from '@/platform/constants';
import { BADGE_MEDIUM_SIZE, Badge, EGG_ITEM_WIDTH, NimboImage, generateTestID } from '@/ui';
import { Colors, WINDOW_WIDTH, vp } from '@/ui/theme';
import { EggBannerActiveContentView } from '../eggBanner/EggBannerActiveContent';
import { eggFrame, eggShell } from '../eggBanner/eggBannerSizes';
import type { ContentProps } from './contentProps';
import { CampaignTags, type CampaignTagsProps } from './parts/CampaignTags';
import ExpandableFooterText from './parts/footerTexts';
import { ProductGridSheet, TEXT_INSET } from './ProductGridSheet';

/** The sheet of a campaign from the feed's top carousel. */
export function EggBannerContent(content: ContentProps) {
  return (
    <ProductGridSheet
      content={content}
      transparentUntil={WINDOW_WIDTH / 1.1}
      header={
        <EggBannerWidgetHeader
          title={content.displayTitle}
          titleColor={content.titleColor}
          subtitle={content.headerTitle}
          backgroundColor={content.widgetColor}
          badge={content.badge}
          source={content.imageSource}
          promoCode={content.promoCode}
          savings={content.savings}
          minimumOrderValue={content.minimumOrderValue}
        />
      }
    />
  );
}

interface EggBannerWidgetHeaderProps
  extends
    CampaignTagsProps,
    Pick<CampaignWidgetData, 'title' | 'titleColor' | 'subtitle' | 'badge' | 'source'> {
  backgroundColor?: string;
}

const EggBannerWidgetHeader = memo(function EggBannerWidgetHeader({
  title,
  titleColor,
  subtitle,
  backgroundColor,
  badge,
  source,
  ...tags
}: EggBannerWidgetHeaderProps) {
  const paint = { backgroundColor: backgroundColor || Colors.backgroundPrimary200 };
  return (
    <>
      <View {...generateTestID('egg-banner-shape')} style={styles.egg}>
        <View style={styles.shell}>
          <View style={[eggShell.top, paint]} />
          <View style={[eggShell.bottom, paint]} />
        </View>
        <View style={styles.holder}>
          <View style={styles.shadow}>
            <NimboImage source={source} style={eggFrame} />
          </View>
          <Badge {...badge} bold style={styles.badge} />
        </View>
        <EggBannerActiveContentView title={title} titleColor={titleColor} hideArrow />
      </View>
      <CampaignTags {...tags} containerStyle={styles.tags} />
      <EggBannerSubtitle subtitle={subtitle} />
    </>
  );
});

function EggBannerSubtitle({ subtitle }: { subtitle?: string }) {
  return <ExpandableFooterText text={subtitle} style={styles.subtitle} />;
}

const styles = StyleSheet.create({
  egg: { paddingTop: vp(55), paddingBottom: vp(15), marginBottom: vp(15) },
  shell: { ...StyleSheet.absoluteFill, top: vp(45), alignItems: 'center' },
  holder: { width: EGG_ITEM_WIDTH, alignSelf: 'center', alignItems: 'center' },
  shadow: { borderRadius: eggFrame.borderRadius, boxShadow: '0 7px 14px rgba(0, 0, 0, 0.22)' },
  badge: { right: vp(-20), bottom: 0, width: BADGE_MEDIUM_SIZE, height: BADGE_MEDIUM_SIZE },
  tags: { marginHorizontal: TEXT_INSET },
  subtitle: { marginBottom: vp(5), marginHorizontal: vp(IS_IOS ? 20.5 : 22) },
});
