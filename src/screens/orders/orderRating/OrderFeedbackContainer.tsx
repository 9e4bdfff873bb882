import { use } from 'react';
import { StyleSheet, View } from 'react-native';
import type { OrderRatingIssueGroup } from '@/orders/rating/orderRatingRecords';
import { selectFeedbackSection, selectOrderRatingTree } from '@/orders/rating/orderRatingSelectors';
import { setOther, toggleIssue, toggleSubIssue } from '@/orders/rating/orderRatingSlice';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { Colors, Styles, vp } from '@/ui/theme';
import { OrderRatingStackNavigatorContext } from '../ratingFlow/OrderRatingStackNavigatorContext';
import { CommentField, Issue, ProductSelectionButton, SubIssueChip } from './feedbackControls';

export function OrderFeedbackContainer() {
  const tree = useAppSelector(selectOrderRatingTree);
  return tree?.map((issue) => <FeedbackSectionContainer key={issue.parent.type} issue={issue} />);
}

function FeedbackSectionContainer({ issue }: { issue: OrderRatingIssueGroup }) {
  const { parent, subIssues, hasOther, canSelectProducts } = issue;
  const parentIssueType = parent.type;
  const dispatch = useAppDispatch();
  const section = useAppSelector((state) => selectFeedbackSection(state, parentIssueType));
  const { onPressProductSelection } = use(OrderRatingStackNavigatorContext);
  const toggleChip = (subIssueType: string, subIssueLabel: string) =>
    dispatch(toggleSubIssue({ parentIssueType, subIssueType, subIssueLabel }));

  return (
    <View style={styles.section}>
      <Issue
        label={parent.label}
        checked={Boolean(section)}
        onChange={() => dispatch(toggleIssue(parentIssueType))}
      />
      {section && subIssues.length > 0 && (
        <View style={styles.chips}>
          {subIssues.map(({ type, label }) => (
            <SubIssueChip
              key={type}
              label={label}
              subIssueType={type}
              active={type in section.subIssues}
              onChange={toggleChip}
            />
          ))}
        </View>
      )}
      {section && hasOther && (
        <CommentField
          value={section.otherReason ?? ''}
          onChange={(otherReason) => dispatch(setOther({ parentIssueType, otherReason }))}
        />
      )}
      {section && canSelectProducts && Object.keys(section.subIssues).length > 0 && (
        <ProductSelectionButton
          onPressProductsSelection={() => onPressProductSelection(parentIssueType)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: {
    gap: vp(12),
    paddingVertical: vp(14),
    borderBottomWidth: 1,
    borderColor: Colors.accentSecondary100,
  },
  chips: { ...Styles.row, ...Styles.wrap, gap: vp(8) },
});
