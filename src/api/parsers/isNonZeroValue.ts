/** Whether there is an amount to show or to charge; amounts arrive as numbers or decimal texts. */
export const isNonZeroValue = (value?: number | string | null): boolean => Number(value) > 0;
