import { StyleSheet } from 'react-native';
import { Path, Svg, type SvgProps } from 'react-native-svg';
import { Colors } from '../theme/colors';
import type { Drawing } from './Drawing';
import drawings, { type IconName } from './drawings.generated';

export type { IconName };

const registry = new Map<string, Drawing>(Object.entries(drawings));

export interface IconProps extends SvgProps {
  name?: IconName;
  size?: number;
  color?: string;
}

/** Every icon by its name, for the staff screen that shows them all. */
export const iconNames = Object.keys(drawings) as IconName[];

/** A named drawing of the registry; a name from outside that it lacks draws nothing. */
export function Icon({ name, size, color, testID, ...props }: IconProps) {
  const drawing = name && registry.get(name);
  if (!drawing) return null;
  const { fill = color || drawing.color || Colors.accentPrimary600, style, ...rest } = props;
  return (
    <Svg
      // What an icon means is said by the words or the button around it.
      aria-hidden
      width={drawing.width}
      height={drawing.height}
      {...rest}
      {...(size && { width: size, height: size })}
      viewBox={drawing.viewBox}
      style={StyleSheet.flatten([styles.icon, style])}
      color={fill}
      testID={testID ?? 'icon'}
    >
      {drawing.shapes.map((shape) => (
        <Path
          key={shape.d}
          d={shape.d}
          fill={shape.fill ?? 'none'}
          stroke={shape.stroke}
          strokeWidth={shape.strokeWidth}
          strokeLinecap="round"
          strokeLinejoin="round"
          opacity={shape.opacity}
        />
      ))}
    </Svg>
  );
}

// Phones draw in order; a browser would draw an icon under whatever has a position of its own.
const styles = StyleSheet.create({ icon: { position: 'relative' } });
