/** Asks an iPhone's owner whether the app may track; a browser has no such question. */
export async function requestTrackingPermission(): Promise<string | undefined> {
  return undefined;
}
