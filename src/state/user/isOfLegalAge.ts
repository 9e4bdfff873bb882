import { readDate, toDayFirst } from '@/lib/validators/dates';

const LEGAL_AGE = 18;

/** Whether 18 whole years have passed since a birth date ("YYYY-MM-DD" or "DD/MM/YYYY"). */
export function isOfLegalAge(birthDate: string): boolean {
  const birthday = readDate(toDayFirst(birthDate));
  if (!birthday) return false;
  birthday.setFullYear(birthday.getFullYear() + LEGAL_AGE);
  return birthday <= new Date();
}
