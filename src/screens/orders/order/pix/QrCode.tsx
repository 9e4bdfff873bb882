import { Path, Svg } from 'react-native-svg';
import { encode } from 'uqr';

/** Has no margin of its own: scanners need a light background around it. */
export function QrCode({ text, size }: { text: string; size: number }) {
  const { data, size: modules } = encode(text, { ecc: 'M', border: 0 });
  const squares = data.flatMap((row, y) =>
    row.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : '')),
  );
  return (
    <Svg width={size} height={size} viewBox={`0 0 ${modules} ${modules}`}>
      <Path d={squares.join('')} fill="black" />
    </Svg>
  );
}
