const numbersOf = (version: string) => version.split('.').map((part) => parseInt(part, 10) || 0);

/** By number, not by text: 7.10.0 is above 7.9.3. */
export function isVersionAbove(version: string, other: string): boolean {
  const numbers = numbersOf(version);
  const others = numbersOf(other);
  const at = [0, 1, 2].find((i) => (numbers[i] ?? 0) !== (others[i] ?? 0));
  return at !== undefined && (numbers[at] ?? 0) > (others[at] ?? 0);
}
