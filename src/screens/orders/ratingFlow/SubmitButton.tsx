import { useText } from '@/i18n/useText';
import { GeneralButton } from '@/ui';

interface SubmitButtonProps {
  disabled: boolean;
  shouldShowLoading?: boolean;
  onPress: () => void;
}

export function SubmitButton(props: SubmitButtonProps) {
  const t = useText();
  return <GeneralButton {...props} label={t('Submit')} />;
}
