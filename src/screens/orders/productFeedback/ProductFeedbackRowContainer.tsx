import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import emptyOrderProductPlaceholder from '@/assets/images/emptyOrderProductPlaceholder.png';
import {
  selectIsProductChecked,
  selectIsProductFeedbackMaxed,
  selectProductAffectedQuantity,
} from '@/orders/rating/orderRatingSelectors';
import { toggleProductSubIssue, updateProductQuantity } from '@/orders/rating/orderRatingSlice';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { Checkbox, HORIZONTAL_SIZE_SMALL, HorizontalProductCardSmall, StepperInput } from '@/ui';
import { Styles, vp } from '@/ui/theme';
import { type FeedbackProduct, NO_LIMIT, truncateString } from './feedbackProducts';

export const CARD_HEIGHT = HORIZONTAL_SIZE_SMALL.height + vp(16);
/** Leaves room for the stepper. */
const CHECKED_NAME_LIMIT = 45;

interface ProductFeedbackRowContainerProps {
  feedbackProduct: FeedbackProduct;
  parentIssueType: string;
  subIssueType: string;
}

export const ProductFeedbackRowContainer = memo(function ProductFeedbackRowContainer({
  feedbackProduct: { sku, name, imageUrl, size, deliveredQuantity },
  parentIssueType,
  subIssueType,
}: ProductFeedbackRowContainerProps) {
  const dispatch = useAppDispatch();
  const key = { parentIssueType, subIssueType, sku, deliveredQuantity };
  const isChecked = useAppSelector((state) => selectIsProductChecked(state, key));
  const quantity = useAppSelector((state) => selectProductAffectedQuantity(state, key));
  const isMaxed = useAppSelector((state) => selectIsProductFeedbackMaxed(state, key));

  return (
    <View style={styles.row}>
      <Checkbox
        accessibilityLabel={name}
        value={isChecked}
        onValueChange={() => dispatch(toggleProductSubIssue(key))}
      />
      <HorizontalProductCardSmall
        productName={truncateString(name, isChecked ? CHECKED_NAME_LIMIT : NO_LIMIT)}
        productImageUrl={imageUrl || emptyOrderProductPlaceholder}
        size={size}
        price=""
        isRemoveButtonHidden
        style={styles.card}
      >
        {isChecked && (
          <StepperInput
            itemName={name}
            value={quantity}
            isMax={isMaxed}
            onChange={(_count, _step, kind) =>
              dispatch(updateProductQuantity({ ...key, change: kind === 'increment' ? 1 : -1 }))
            }
          />
        )}
      </HorizontalProductCardSmall>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { ...Styles.rowCenterItems, gap: vp(12), height: CARD_HEIGHT, paddingHorizontal: vp(16) },
  card: { flex: 1, width: 'auto' },
});
