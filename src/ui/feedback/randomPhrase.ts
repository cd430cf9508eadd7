export function randomPhrase<T>(phrases: readonly T[]): T | undefined {
  return phrases[Math.floor(Math.random() * phrases.length)];
}
