const LEGAL_AGE_YEARS = 18;

/** Parses a date such as "14/03/1991", the only form that the app sends; undefined for any other. */
export function parseBirthdate(text: string): Date | undefined {
  const [, day, month, year] = /^(\d{2})\/(\d{2})\/(\d{4})$/.exec(text) ?? [];
  const iso = `${year}-${month}-${day}`;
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
