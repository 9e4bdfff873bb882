/** Headers for every remote image request. */
export const IMAGE_REQUEST: { headers?: Record<string, string> } = {
  headers: { Accept: 'image/webp' },
};
