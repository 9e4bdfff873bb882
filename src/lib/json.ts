export function isValidJson(text: string): boolean {
  try {
    JSON.parse(text);
    return true;
  } catch {
    return false;
  }
}

/** The parsed value, or false when `text` is empty or not valid JSON. */
export const validateAndParseJson = (text?: string | null): unknown =>
  text && isValidJson(text) ? JSON.parse(text) : false;
