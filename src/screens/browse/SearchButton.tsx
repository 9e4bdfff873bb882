import { useIntl } from 'react-intl';
import { IconButton } from '@/ui';

export function SearchButton({ onPress }: { onPress: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <IconButton
      testID="search-button"
      iconName="search"
      accessibilityLabel={formatMessage({ id: 'TVosR+', defaultMessage: 'Search' })}
      hitSlop={12}
      onPress={onPress}
    />
  );
}
