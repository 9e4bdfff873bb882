import { View } from 'react-native';
import { generateTestID } from '../generateTestID';
import { Styles } from '../theme/styles';
import { Icon, type IconProps } from './Icon';

export function WemuLogo({ name = 'logo', ...props }: IconProps) {
  return (
    <View {...generateTestID('wemu-logo')} style={Styles.alignSelfCenter}>
      <Icon name={name} {...props} />
    </View>
  );
}
