/**
 * Maps the name of a gradient to its two colours and the text colour that goes with them.
 * `satisfies` checks the entries against this interface yet keeps their literal keys, so
 * `BackdropName` is the union of exactly these names. A new entry therefore extends that type by
 * itself.
 */
interface Backdrop {
  light: string;
  deep: string;
  /** The text colour on this backdrop. */
  ink: string;
}

/** The background gradients of all pictures. */
export const backdrops = {
  blue: { light: '#4f84ff', deep: '#1145d6', ink: '#ffffff' },
  cherry: { light: '#ff7d7d', deep: '#d62a50', ink: '#ffffff' },
  cream: { light: '#fff9ed', deep: '#f3dbb0', ink: '#5a3a12' },
  grass: { light: '#eefad9', deep: '#b2de70', ink: '#28500c' },
  lemon: { light: '#fff8d6', deep: '#ffd964', ink: '#5a3c00' },
  lilac: { light: '#f2ebff', deep: '#c8b0ff', ink: '#3a1d75' },
  mint: { light: '#e3f9ed', deep: '#a4e6c5', ink: '#0b4a35' },
  night: { light: '#2c458f', deep: '#0b1940', ink: '#ffffff' },
  peach: { light: '#ffefe4', deep: '#ffbe9f', ink: '#7a2a12' },
  rose: { light: '#ffe8ef', deep: '#ffa9c4', ink: '#7a1239' },
  sky: { light: '#e2f1ff', deep: '#a3cdff', ink: '#0d2964' },
} satisfies Record<string, Backdrop>;

export type BackdropName = keyof typeof backdrops;
