import type { StyleProp, ViewStyle } from 'react-native';
import { useText } from '@/i18n/useText';
import { Toast } from '@/ui';

interface OutdatedNoticeProps {
  visible: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Says that what is shown of an order may be old; the polls go on. */
export function OutdatedNotice({ visible, style }: OutdatedNoticeProps) {
  const t = useText();
  return (
    <Toast
      kind="warning"
      visible={visible}
      text={t("We couldn't refresh this page. We'll keep trying.")}
      style={style}
    />
  );
}
