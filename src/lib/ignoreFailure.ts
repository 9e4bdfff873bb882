/** For a request whose failure changes nothing; the client has logged it. */
export function ignoreFailure(request: Promise<unknown>): void {
  request.catch(() => undefined);
}
