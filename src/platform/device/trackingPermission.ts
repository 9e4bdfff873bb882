/** The iOS tracking prompt does not exist in the browser. */
export async function requestTrackingPermission(): Promise<string | undefined> {
  return undefined;
}
