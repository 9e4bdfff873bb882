export function isValidJson(text: string): boolean {
  try {
    JSON.parse(text);
    return true;
  } catch {
    return false;
  }
}

/** The value that the text stands for, or false when it is empty or no JSON. */
export const validateAndParseJson = (text?: string | null): unknown =>
  text && isValidJson(text) ? JSON.parse(text) : false;
