import type { TransformsStyle } from 'react-native';

/** Fractions of a box's width and height, from its top left corner. */
export interface AnchorPoint {
  x: number;
  y: number;
}

export interface Size {
  width: number;
  height: number;
}

/** Makes the style's transforms apply about `anchor` instead of the centre of the box. */
export function withAnchorPoint(
  style: TransformsStyle,
  anchor: AnchorPoint,
  { width, height }: Size,
): TransformsStyle {
  'worklet';
  if (!(width > 0 && height > 0) || !style.transform) return style;
  if (typeof style.transform === 'string') return { transform: style.transform };

  let transform = style.transform;
  if (anchor.x !== 0.5) {
    const shift = width * (anchor.x - 0.5);
    transform = [{ translateX: shift }, ...transform, { translateX: -shift }];
  }
  if (anchor.y !== 0.5) {
    const shift = height * (anchor.y - 0.5);
    transform = [{ translateY: shift }, ...transform, { translateY: -shift }];
  }
  return { transform };
}
