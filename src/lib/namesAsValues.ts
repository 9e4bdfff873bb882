/** A set of constants whose values are their own names. */
export function namesAsValues<Name extends string>(...names: Name[]): { readonly [N in Name]: N } {
  return Object.fromEntries(names.map((name) => [name, name])) as { [N in Name]: N };
}

/** The type of the values in a set of constants. */
export type ValueOf<Constants> = Constants[keyof Constants];
