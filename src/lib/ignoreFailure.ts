/** Swallows the rejection of a request; the GraphQL client has already logged it. */
export function ignoreFailure(request: Promise<unknown>): void {
  request.catch(() => undefined);
}
