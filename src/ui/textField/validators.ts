const rules = {
  required: (text: string) => text !== '',
  email: (text: string) => /^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/.test(text),
};

export type Validator = keyof typeof rules | ((text: string) => boolean);

/** The index of the first validator that rejects the text; undefined when all accept it. */
export function findFailingValidator(
  text: string,
  validate: Validator | Validator[] = [],
): number | undefined {
  const failing = [validate]
    .flat()
    .findIndex((rule) => !(typeof rule === 'function' ? rule : rules[rule])(text));
  return failing === -1 ? undefined : failing;
}
