import { useNavigation } from '@react-navigation/native';
import { Pressable } from 'react-native';
import { type IconName, WemuLogo, trigger } from '@/ui';

interface WemuLogoPowerUserProps {
  icon?: IconName;
  width: number;
}

/** The logo of staff builds: a long press opens the staff tools. */
export function WemuLogoPowerUser({ icon = 'logo-square', width }: WemuLogoPowerUserProps) {
  const navigation = useNavigation();
  const openStaffTools = () => {
    trigger('impactLight');
    navigation.navigate('PowerUserScreen');
  };
  return (
    <Pressable accessible={false} tabIndex={-1} onLongPress={openStaffTools}>
      <WemuLogo name={icon} width={width} />
    </Pressable>
  );
}
