import type { StyleProp, ViewStyle } from 'react-native';
import { Icon, SectionRow } from '@/ui';
import { Colors } from '@/ui/theme';

interface ScheduledDeliveryEtaSelectionProps {
  text: string;
  hideChevron?: boolean;
  hideSeparator?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

export function ScheduledDeliveryEtaSelection(row: ScheduledDeliveryEtaSelectionProps) {
  return (
    <SectionRow
      {...row}
      icon={<Icon name="clock" size={24} color={Colors.supportPrimary400} />}
      textTestId="delivery-eta-section-text"
    />
  );
}
