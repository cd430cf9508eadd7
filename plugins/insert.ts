/** Adds code to a generated file. Fails when its place is gone, as it may be after an upgrade of Expo. */
export function insertAfter(source: string, place: string, code: string): string {
  if (!source.includes(place)) throw new Error(`The generated project no longer contains "${place.trim()}"`);
  return source.replace(place, () => `${place}\n${code}`);
}
