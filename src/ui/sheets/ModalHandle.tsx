import { View } from 'react-native';
import { Colors } from '../theme/colors';

interface ModalHandleProps {
  marginBottom: number;
}

/** The handle at the top of a sheet. Decorative only: it handles no gesture. */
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
