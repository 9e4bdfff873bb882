type Triple = [number, number, number];

function toChannels(hex: string): Triple {
  const digits = hex.slice(1);
  const full = digits.length === 3 ? digits.replaceAll(/./g, '$&$&') : digits;
  return [0, 2, 4].map((at) => Number.parseInt(full.slice(at, at + 2), 16) / 255) as Triple;
}

function toHex(channels: Triple): string {
  const parts = channels.map((value) =>
    Math.round(Math.min(1, Math.max(0, value)) * 255)
      .toString(16)
      .padStart(2, '0'),
  );
  return `#${parts.join('')}`;
}

function toHsl(hex: string): Triple {
  const [red, green, blue] = toChannels(hex);
  const most = Math.max(red, green, blue);
  const spread = most - Math.min(red, green, blue);
  const lightness = most - spread / 2;
  if (spread === 0) return [0, 0, lightness];
  const sextant =
    most === red
      ? (green - blue) / spread
      : most === green
        ? 2 + (blue - red) / spread
        : 4 + (red - green) / spread;
  return [sextant * 60, spread / (1 - Math.abs(2 * lightness - 1)), lightness];
}

function fromHsl([hue, saturation, lightness]: Triple): string {
  const channel = (offset: number) => {
    const place = (offset + hue / 30 + 24) % 12;
    const reach = saturation * Math.min(lightness, 1 - lightness);
    return lightness - reach * Math.max(-1, Math.min(place - 3, 9 - place, 1));
  };
  return toHex([channel(0), channel(8), channel(4)]);
}

/** Towards white above 0, towards black below. */
export function shade(hex: string, amount: number): string {
  const goal = amount > 0 ? 1 : 0;
  const part = Math.abs(amount);
  return toHex(toChannels(hex).map((value) => value + (goal - value) * part) as Triple);
}

/** True where white text would be hard to read. */
export function isLight(hex: string): boolean {
  const [red, green, blue] = toChannels(hex);
  return 0.299 * red + 0.587 * green + 0.114 * blue > 0.68;
}

/** Changes every colour of an SVG text: the hue by degrees, the other two by a factor. */
export function recolour(svg: string, hue: number, saturation: number, lightness: number): string {
  if (hue === 0 && saturation === 1 && lightness === 1) return svg;
  return svg.replaceAll(/"(#[\da-f]{3}|#[\da-f]{6})"/gi, (_match, colour: string) => {
    const [h, s, l] = toHsl(colour);
    return `"${fromHsl([h + hue, Math.min(1, s * saturation), Math.min(0.97, l * lightness)])}"`;
  });
}
