const LEGAL_AGE_YEARS = 18;

/** Parses "14/03/1991" or "1991-03-14", both of which the app sends; undefined for no real date. */
export function parseBirthdate(text: string): Date | undefined {
  const iso = text.replace(/^(\d{2})\/(\d{2})\/(\d{4})$/, '$3-$2-$1');
  const date = new Date(`${iso}T00:00:00Z`);
  // `Date` turns 31 February into a day in March.
  return date.toJSON()?.slice(0, 10) === iso ? date : undefined;
}

/** False for a missing birth date: whether to ask for one is a setting of the hub. */
export function isMinor(birthdate: string, now: number): boolean {
  const date = parseBirthdate(birthdate);
  if (!date) return false;
  return now < date.setUTCFullYear(date.getUTCFullYear() + LEGAL_AGE_YEARS);
}

/** Eleven digits, not all equal, of which the last two are check digits; separators are ignored. */
export function isValidCpf(text: string): boolean {
  const cpf = text.trim().replaceAll(/[.-]/g, '');
  if (!/^\d{11}$/.test(cpf) || /^(\d)\1+$/.test(cpf)) return false;
  const digits = Array.from(cpf, Number);
  return [9, 10].every((count) => {
    const sum = digits
      .slice(0, count)
      .reduce((all, digit, at) => all + digit * (count + 1 - at), 0);
    return ((sum * 10) % 11) % 10 === digits[count];
  });
}
