import { useText } from '@/i18n/useText';
import { IconButton } from '@/ui';

export function SearchButton({ onPress }: { onPress: () => void }) {
  const t = useText();
  return (
    <IconButton
      testID="search-button"
      iconName="search"
      accessibilityLabel={t('Search')}
      hitSlop={12}
      onPress={onPress}
    />
  );
}
