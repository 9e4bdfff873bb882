/** The props by which UI tests find an element; on Android React Native makes them its resource ID. */
export const generateTestID = (testID: string) => ({ testID });
