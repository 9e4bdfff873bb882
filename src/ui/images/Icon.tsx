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

/** An icon by name. An unknown name, such as one from the server, renders nothing. */
export function Icon({ name, size, color, fill, style, testID, ...props }: IconProps) {
  const drawing = name && registry.get(name);
  if (!drawing) return null;
  return (
    <Svg
      // Icons are decorative: the text or button around them has the accessible name.
      aria-hidden
      width={drawing.width}
      height={drawing.height}
      {...props}
      {...(size && { width: size, height: size })}
      viewBox={drawing.viewBox}
      style={StyleSheet.flatten([styles.icon, style])}
      color={fill ?? (color || drawing.color || Colors.accentPrimary600)}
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

// Without `position` a browser paints the icon below its positioned siblings.
const styles = StyleSheet.create({ icon: { position: 'relative' } });
