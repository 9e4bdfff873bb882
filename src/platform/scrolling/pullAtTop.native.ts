/** On a phone, a pan gesture already receives the pull of a list that is at its top. */
export const keepPullAtTop = (_parent: unknown) => (): void => {};
