import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CampaignProduct } from '@/api/parsers/products/productRecords';
import { addToCartAction } from '@/cart/cartActions';
import { useText } from '@/i18n/useText';
import { useAppDispatch } from '@/state/access';
import { LOG } from '@/state/log/logger';
import { FlatListModalWrapper, RichText, type TabDescriptor, TabTypes } from '@/ui';
import { Colors, Typography, vp } from '@/ui/theme';
import { type ContentProps, frameOf, useContentImpressions } from '../contentProps';
import { AddAllButton, type AddAllHandler } from '../parts/AddAllButton';
import { ProductRow } from '../parts/ProductRow';
import { useCampaignProducts } from '../useCampaignProducts';
import { RecipeHeader } from './RecipeHeader';

const IS_HEADER_TRANSPARENT = true;

/** The sheet of a recipe: its ingredients and its steps, in two tabs. */
export function RecipeWidgetContent(content: ContentProps) {
  const { howToMake = [], footerLabel, isLoading, onPress } = content;
  const t = useText();
  const dispatch = useAppDispatch();
  const { data } = useCampaignProducts(content.campaignId);
  const { viewabilityConfig, onViewableItemsChanged } = useContentImpressions(content);
  const [isHeaderAtTop, setIsHeaderAtTop] = useState(true);
  const [titleWraps, setTitleWraps] = useState(false);

  const addIngredients: AddAllHandler = (offers, meta) => {
    for (const { product, addableUnits, location } of offers) {
      if (!product.quantity || !product.count) {
        LOG.warn(
          'Unable to add product to cart - Product inventory quantity or recipe count not found',
        );
        continue;
      }
      const quantity = Math.min(product.count, addableUnits);
      if (quantity > 0) dispatch(addToCartAction({ sku: product.sku, location, quantity, meta }));
    }
  };

  const tabs: TabDescriptor<CampaignProduct>[] = [
    {
      type: TabTypes.FLATLIST,
      name: t('Ingredients'),
      data,
      keyExtractor: ({ id }, index) => `${id}_${index}`,
      renderItem: ({ item }) => (
        <ProductRow product={item} isLoading={isLoading} onPress={onPress} />
      ),
      viewabilityConfig,
      handleOnViewableItemsChanged: onViewableItemsChanged,
    },
    {
      type: TabTypes.SCROLLVIEW,
      name: t('Recipe'),
      component: (
        <RichText
          text={howToMake.join(' ')}
          addLineBreaks
          paragraphBreak={'\n'}
          stylesheet={{ p: styles.step, li: styles.step }}
          style={styles.steps}
        />
      ),
    },
  ];

  return (
    <FlatListModalWrapper
      {...frameOf(content)}
      isHeaderTransparent={IS_HEADER_TRANSPARENT}
      renderFooter={() => <AddAllButton products={data} onAddAll={addIngredients} />}
      TabListConfig={{
        isTabList: true,
        isTabHeaderAtTop: isHeaderAtTop,
        tabs,
        tabStyle: titleWraps && styles.loweredTabBar,
        minHeaderHeight: vp(70),
        tabHeader: () => (
          <RecipeHeader
            {...content}
            ingredientCount={data.length}
            isAtTop={isHeaderAtTop}
            onAtTopChange={setIsHeaderAtTop}
            onTitleWrapChange={setTitleWraps}
          />
        ),
        TabFooter: <TabFooter text={footerLabel} />,
      }}
    />
  );
}

function TabFooter({ text }: { text?: string }) {
  return (
    <View style={styles.footer}>
      <RichText
        text={text}
        addLineBreaks
        paragraphBreak={'\n'}
        stylesheet={{ p: styles.footerText }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  steps: { padding: vp(25) },
  step: { ...Typography.body3, color: Colors.accentSecondary300 },
  loweredTabBar: { marginTop: vp(10) },
  // The bottom padding keeps the last card clear of the cart button.
  footer: { marginTop: vp(15), paddingHorizontal: vp(25), paddingBottom: vp(70) },
  footerText: { ...Typography.regularMiddleText, color: Colors.supportSecondary600 },
});
