const LEGAL_AGE = 18;

/** The year, month and day of "YYYY-MM-DD" or "DD/MM/YYYY", when such a day exists. */
function readDate(text: string): [number, number, number] | undefined {
  const iso = /^(\d{4})-(\d{2})-(\d{2})/.exec(text);
  const local = /^(\d{2})\/(\d{2})\/(\d{4})$/.exec(text);
  const parts = iso ? iso.slice(1) : local?.slice(1).reverse();
  const [year = 0, month = 0, day = 0] = parts?.map(Number) ?? [];
  const date = new Date(year, month - 1, day);
  const exists = parts && date.getMonth() === month - 1 && date.getDate() === day;
  return exists ? [year, month, day] : undefined;
}

/** Whether 18 whole years have passed since a birth date ("YYYY-MM-DD" or "DD/MM/YYYY"). */
export function isOfLegalAge(birthDate: string): boolean {
  const date = readDate(birthDate);
  if (!date) return false;
  const [year, month, day] = date;
  return new Date(year + LEGAL_AGE, month - 1, day) <= new Date();
}
