// Browsers have them.
export {};
