import { StyleSheet, Text, View } from 'react-native';
import { useTopSortProducts } from '@/catalog/sponsored/useTopSortProducts';
import { Typography, vp } from '@/ui/theme';
import type { ContentProps } from './contentProps';
import { CampaignTags } from './parts/CampaignTags';
import ExpandableFooterText from './parts/footerTexts';
import { ProductGridSheet, TEXT_INSET } from './ProductGridSheet';
import { useCampaignProducts } from './useCampaignProducts';

/** The sheet of a campaign without a picture; the sponsored products of its lane come first. */
export function SwimlaneContent(content: ContentProps) {
  const { campaignId, displayTitle, headerTitle } = content;
  const { data } = useCampaignProducts(campaignId);
  const { products } = useTopSortProducts(campaignId, data, false, false, true);
  const header = (
    <View style={styles.header}>
      <Text role="heading" numberOfLines={2} style={styles.title}>
        {displayTitle}
      </Text>
      <CampaignTags {...content} />
      <ExpandableFooterText text={headerTitle} />
    </View>
  );
  return <ProductGridSheet content={content} header={header} products={products} />;
}

const styles = StyleSheet.create({
  header: { marginTop: vp(15), paddingHorizontal: TEXT_INSET },
  title: { ...Typography.hero3, marginBottom: vp(15) },
});
