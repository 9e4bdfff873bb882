import { useNavigation } from '@react-navigation/native';
import { type IconName, Touchable, WemuLogo, trigger } from '@/ui';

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
    <Touchable
      role="none"
      activeOpacity={1}
      accessible={false}
      focusable={false}
      onLongPress={openStaffTools}
    >
      <WemuLogo name={icon} width={width} />
    </Touchable>
  );
}
