import { useEffect } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, Text, View } from 'react-native';
import { useInventoryLookupFn } from '@/catalog/inventory';
import { useText } from '@/i18n/useText';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useRouteParams } from '@/navigation/useRouteParams';
import {
  selectFeedbackSection,
  selectIsProductChoiceEmpty,
  selectOrder,
  selectOrderRatingTree,
} from '@/orders/rating/orderRatingSelectors';
import { runAfterInteractions } from '@/platform/navigation/interactions';
import { useAppSelector } from '@/state/access';
import { LOG } from '@/state/log/logger';
import { FlatListModalWrapper } from '@/ui';
import { Styles, Typography, vp } from '@/ui/theme';
import { SubmitButton } from '../ratingFlow/SubmitButton';
import { type FeedbackProduct, toFeedbackProducts } from './feedbackProducts';
import { CARD_HEIGHT, ProductFeedbackRowContainer } from './ProductFeedbackRowContainer';

/** Where the customer marks the products that an issue concerns. */
export function ProductFeedbackScreen() {
  const t = useText();
  const { parentIssueKey } = useRouteParams<'ProductFeedbackScreen'>();
  const close = useCloseSheet();
  const onBack = () => void runAfterInteractions(close);
  const products = useFeedbackProducts();
  const section = useAppSelector((state) => selectFeedbackSection(state, parentIssueKey));
  const isChoiceEmpty = useAppSelector((state) =>
    selectIsProductChoiceEmpty(state, parentIssueKey),
  );
  const sections =
    products &&
    Object.values(section?.subIssues ?? {}).map(({ type: subIssueType, label }) => ({
      title: label,
      data: products.map((feedbackProduct) => ({
        id: feedbackProduct.sku,
        feedbackProduct,
        subIssueType,
      })),
    }));

  return (
    <FlatListModalWrapper<{ feedbackProduct: FeedbackProduct; subIssueType: string }>
      fullScreen
      hideHandle
      disableSwipeToClose
      removeDefaultPadding
      showBackButton
      onGoBack={onBack}
      onClose={onBack}
      headerTitle={t('Product rating')}
      headerAnimThreshold={0}
      sections={sections}
      stickySectionHeadersEnabled={false}
      contentHeight={CARD_HEIGHT}
      renderSectionHeader={({ section: { title } }) => <SectionHeading issueLabel={title} />}
      renderItem={({ item }) => (
        <ProductFeedbackRowContainer
          feedbackProduct={item.feedbackProduct}
          parentIssueType={parentIssueKey}
          subIssueType={item.subIssueType}
        />
      )}
      floatingButtonPropStyle={Styles.paddingHorizontal16}
      renderFooter={() => <SubmitButton disabled={isChoiceEmpty} onPress={onBack} />}
    />
  );
}

function useFeedbackProducts(): FeedbackProduct[] | undefined {
  const intl = useIntl();
  const lookUp = useInventoryLookupFn();
  const order = useAppSelector(selectOrder);
  const tree = useAppSelector(selectOrderRatingTree);
  useEffect(() => {
    if (!order || !tree) LOG.warn('ProductFeedbackContainer missing tree or order');
  }, [order, tree]);
  return order && tree && toFeedbackProducts(order.products, lookUp, intl);
}

function SectionHeading({ issueLabel }: { issueLabel: string }) {
  const t = useText();
  return (
    <View style={styles.heading}>
      <Text role="heading" style={Typography.hero3}>
        {t('Problem with {issueLabel}', { issueLabel })}
      </Text>
      <Text style={Typography.subtitle2}>{t('Please indicate which products')}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { gap: vp(4), padding: vp(16), paddingBottom: vp(8) },
});
