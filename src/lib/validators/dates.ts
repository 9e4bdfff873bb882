import { sanitizeValue } from './patterns';

const DATE_LENGTH = 'DD/MM/YYYY'.length;

/** The server may write the year first; the forms show and send DD/MM/YYYY. */
export const toDayFirst = (date: string): string =>
  date.replace(/^(\d{4})-(\d{2})-(\d{2}).*/, '$3/$2/$1');

/** Reads day, month and year, whatever separates them; undefined when there is no such day. */
export function readDate(text: string): Date | undefined {
  const parts = /^\D*(\d{1,2})\D*(\d{1,2})\D*(\d{4})/.exec(text);
  if (!parts || text.length < DATE_LENGTH) return undefined;
  const [day = 0, month = 0, year = 0] = parts.slice(1).map(Number);
  const date = new Date(year, month - 1, day);
  const exists = date.getFullYear() === year && date.getMonth() === month - 1;
  return exists ? date : undefined;
}

export function isValidBirthDate(text: string): boolean {
  const date = readDate(text);
  return date !== undefined && date <= new Date();
}

/** Masks the digits as "DD/MM/YYYY" while they are typed. */
export function formatBirthDate(previous: string, next: string): string {
  if (next.length < previous.length) return next;
  const digits = sanitizeValue(next);
  const withSlash = (part: string) => (part.length === 2 ? `${part}/` : part);
  return withSlash(digits.slice(0, 2)) + withSlash(digits.slice(2, 4)) + digits.slice(4, 8);
}
