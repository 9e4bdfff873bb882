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

/** Lightens a colour for an `amount` from 0 to 1, darkens it from 0 to -1. */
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
