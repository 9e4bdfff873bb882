/** What every request for a remote picture carries. */
export const IMAGE_REQUEST: { headers?: Record<string, string> } = {
  headers: { Accept: 'image/webp' },
};
