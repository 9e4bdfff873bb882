import { isAvailableAsync, requestReview } from 'expo-store-review';

export async function requestStoreReview(): Promise<boolean> {
  if (!(await isAvailableAsync())) return false;
  await requestReview();
  return true;
}
