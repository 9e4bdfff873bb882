import type { SvgProps } from 'react-native-svg';
import { useText } from '@/i18n/useText';
import { saidAs } from '@/platform/device/saidAs';
import { useFeatureConfig } from '@/state/flags/featureFlagHooks';
import { Icon } from '../images/Icon';

const DEFAULT_MULTIPLIER = 2;

const BONUSES = [
  { factor: 2, name: 'two' },
  { factor: 3, name: 'three' },
  { factor: 5, name: 'five' },
] as const;

interface ProductLoyaltyMultiplierTagProps {
  multiplier?: number | null;
  isLarge?: boolean;
  style?: SvgProps['style'];
}

/** Set for a product that earns two, three or five times the hub's usual points. */
export function useLoyaltyBonus(multiplier?: number | null) {
  const config = useFeatureConfig('loyaltyDefaultMultiplier');
  const usual = Number(config?.metadata?.loyaltyDefaultMultiplier ?? DEFAULT_MULTIPLIER);
  return multiplier ? BONUSES.find(({ factor }) => factor * usual === multiplier) : undefined;
}

export function ProductLoyaltyMultiplierTag({
  multiplier,
  isLarge,
  style,
}: ProductLoyaltyMultiplierTagProps) {
  const t = useText();
  const bonus = useLoyaltyBonus(multiplier);
  if (!bonus) return null;
  const words = t('{factor} times the points', { factor: bonus.factor });
  const name = `${bonus.name}-times-multiplier-${isLarge ? 'large' : 'small'}` as const;
  return (
    <Icon
      name={name}
      testID={name}
      style={style}
      aria-hidden={false}
      {...saidAs(words)}
      // A phone's screen reader says it with the card, not as a stop of its own.
      accessible={undefined}
    />
  );
}
