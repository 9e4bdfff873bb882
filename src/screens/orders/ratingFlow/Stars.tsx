import { type IntlShape, useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';
import { Icon, Touchable, generateTestID } from '@/ui';
import { Colors, vp } from '@/ui/theme';

export const STAR_INDICES = [1, 2, 3, 4, 5];

export const describeStars = (intl: IntlShape, count: number) =>
  intl.formatMessage(
    { defaultMessage: '{count, plural, one {# star} other {# stars}}' },
    { count },
  );

export function StarIcon({ isLit, size }: { isLit: boolean; size: number }) {
  return isLit ? (
    <Icon name="rating-star-fill" size={size} color={Colors.accentPrimary600} />
  ) : (
    <Icon name="rating-star-outline" size={size} />
  );
}

interface StarsProps {
  rating?: number;
  starIndex: number;
  onPress: (starIndex: number) => void;
}

/** One star of the rating, as a button. */
export function Stars({ rating = 0, starIndex, onPress }: StarsProps) {
  const intl = useIntl();
  return (
    <Touchable
      {...generateTestID(`rating-star-${starIndex}`)}
      role="radio"
      aria-checked={rating === starIndex}
      aria-label={describeStars(intl, starIndex)}
      activeOpacity={0.6}
      onPress={() => onPress(starIndex)}
      style={styles.star}
    >
      <StarIcon isLit={rating >= starIndex} size={vp(46)} />
    </Touchable>
  );
}

const styles = StyleSheet.create({ star: { padding: vp(6) } });
