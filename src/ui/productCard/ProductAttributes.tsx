import { type MessageDescriptor, defineMessages } from 'react-intl';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { Icon } from '../images/Icon';
import { Colors, Styles, Typography, vp } from '../theme';
import {
  featuredTags,
  productAttrIconMap,
  type ProductTags,
  tagsExcludedFromFeatFlag,
} from './attributeNames';
import { smallTagText } from './ProductTag';

const ICON_BACKGROUNDS = [
  Colors.backgroundPrimary300,
  Colors.highlightPrimary50,
  Colors.lightBlueCyan,
];

const translatedNames: Record<string, MessageDescriptor> = defineMessages({
  Frozen: { defaultMessage: 'Frozen' },
  Refrigerated: { defaultMessage: 'Refrigerated' },
});

interface ProductAttributesProps {
  attributes?: ProductTags;
  isSmall?: boolean;
  /** Shows the cold-chain attributes instead of all the others. */
  isFeaturedTag?: boolean;
}

/** A product's attributes as a row of pills. */
export function ProductAttributes({
  attributes,
  isSmall = false,
  isFeaturedTag = false,
}: ProductAttributesProps) {
  const showProductAttributes = useFeatureFlag('showProductAttributes');
  const shown = (attributes ?? [])
    .filter((tag) => tag != null)
    .filter((tag) => featuredTags.includes(tag) === isFeaturedTag)
    .filter((tag) => Object.hasOwn(productAttrIconMap, tag))
    .filter((tag) => showProductAttributes || tagsExcludedFromFeatFlag.includes(tag));
  if (shown.length === 0) return null;

  const pills = shown.map((tag, index) => (
    <ProductAttributeListItem
      key={index}
      item={tag}
      isSmall={isSmall}
      bgColor={isFeaturedTag ? undefined : ICON_BACKGROUNDS[index % ICON_BACKGROUNDS.length]}
    />
  ));
  // The small row lies over a card's image and gets no touches, so a scroll view would be wasted.
  if (isSmall) return <View style={styles.smallRow}>{pills}</View>;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={Styles.grow0}
      contentContainerStyle={styles.row}
    >
      {pills}
    </ScrollView>
  );
}

interface ProductAttributeListItemProps {
  item: string;
  bgColor?: string;
  isSmall: boolean;
}

function ProductAttributeListItem({ item, bgColor, isSmall }: ProductAttributeListItemProps) {
  const t = useText();
  const message = translatedNames[item];
  const icon = (
    <Icon
      name={productAttrIconMap[item]}
      size={vp(isSmall ? 9 : 12)}
      color={Colors.supportPrimary400}
    />
  );
  return (
    <View style={[styles.pill, { gap: vp(isSmall ? 2 : 4) }]}>
      {bgColor ? (
        <View style={[styles.iconHolder, { backgroundColor: bgColor }]}>{icon}</View>
      ) : (
        icon
      )}
      <Text style={isSmall ? smallTagText : styles.name}>{message ? t(message) : item}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: vp(12) },
  smallRow: { flexDirection: 'row', gap: vp(4), overflow: 'hidden' },
  pill: { ...Styles.rowCenterItems, borderRadius: 100 },
  iconHolder: { borderRadius: 100, padding: vp(6) },
  name: { ...Typography.label2, color: Colors.supportPrimary400 },
});
