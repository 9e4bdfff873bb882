/** A deterministic pseudo-random number in [0, 1), hashed from a text. */
export function noiseOf(text: string): number {
  let hash = 2166136261;
  for (let index = 0; index < text.length; index += 1) {
    hash = Math.imul(hash ^ text.charCodeAt(index), 16777619);
  }
  // Without this final mixing step, texts that differ only at the end give numbers close together.
  hash = Math.imul(hash ^ (hash >>> 16), 2246822507);
  hash = Math.imul(hash ^ (hash >>> 13), 3266489909);
  return ((hash ^ (hash >>> 16)) >>> 0) / 2 ** 32;
}

/** Picks one of the choices deterministically by a text. */
export function pickFor<T>(text: string, choices: [T, ...T[]]): T {
  return choices[Math.floor(noiseOf(text) * choices.length)] ?? choices[0];
}
