/** The name of an operation decides which of the two back ends answers it. */
export const isForHubConfig = (operationName = ''): boolean =>
  operationName.includes('FromHubConfig');
