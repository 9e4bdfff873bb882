/** The name of an operation decides which of the two back ends receives it. */
export const isForHubConfig = (operationName = ''): boolean =>
  operationName.includes('FromHubConfig');
