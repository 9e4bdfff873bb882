/**
 * No headers: browsers accept WebP by default, and a custom header would make images load through
 * `fetch`, bypassing the image cache and lazy loading.
 */
export const IMAGE_REQUEST: { headers?: Record<string, string> } = {};
