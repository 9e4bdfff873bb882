import { View } from 'react-native';
import { Colors } from '../theme/colors';

interface ModalHandleProps {
  marginBottom: number;
}

/** The bar at the head of a sheet; it is only a sign, the sheet does not follow it. */
export function ModalHandle({ marginBottom }: ModalHandleProps) {
  return (
    <View
      style={{
        width: 75,
        height: 4,
        borderRadius: 5,
        marginBottom,
        backgroundColor: Colors.supportPrimary300,
      }}
    />
  );
}
