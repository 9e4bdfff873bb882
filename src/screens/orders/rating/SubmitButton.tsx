import { useIntl } from 'react-intl';
import { GeneralButton } from '@/ui';
import { Styles } from '@/ui/theme';

interface SubmitButtonProps {
  disabled: boolean;
  shouldShowLoading?: boolean;
  onPress: () => void;
}

export function SubmitButton(props: SubmitButtonProps) {
  const { formatMessage } = useIntl();
  return (
    <GeneralButton
      {...props}
      label={formatMessage({ id: 'WQaRlF', defaultMessage: 'Submit' })}
      containerStyle={Styles.marginBottom0}
    />
  );
}
