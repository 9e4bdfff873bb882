import { useTheme } from '@/ui/theme';

export function useProductRequestModalColors() {
  const { colors } = useTheme();
  return {
    inputSelectionColor: colors.supportSecondary300,
    subtitleColor: colors.supportPrimary300,
  };
}
