/** A number from 0 to below 1 that looks random and is always the same for a text. */
export function noiseOf(text: string): number {
  let hash = 2166136261;
  for (let index = 0; index < text.length; index += 1) {
    hash = Math.imul(hash ^ text.charCodeAt(index), 16777619);
  }
  // Without this last stir, texts that differ only at the end give numbers close together.
  hash = Math.imul(hash ^ (hash >>> 16), 2246822507);
  hash = Math.imul(hash ^ (hash >>> 13), 3266489909);
  return ((hash ^ (hash >>> 16)) >>> 0) / 2 ** 32;
}

/** One of some choices, always the same for a text. */
export function pickFor<T>(text: string, choices: [T, ...T[]]): T {
  return choices[Math.floor(noiseOf(text) * choices.length)] ?? choices[0];
}
