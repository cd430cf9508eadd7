import { COLORS_V2 } from '@/ui/theme';

const FALLBACK_COLOURS = [COLORS_V2.primary.burntSienna, COLORS_V2.primary.neptune] as const;

/** From 0 up to 1, evenly spread, and always the same for a text. */
function numberOf(text: string): number {
  let hash = 0x811c9dc5;
  for (let i = 0; i < text.length; i++) hash = Math.imul(hash ^ text.charCodeAt(i), 0x01000193);
  // The last bits of similar names are alike: mix them with the first ones.
  hash = Math.imul(hash ^ (hash >>> 15), 0x2c1b3c6d);
  hash = Math.imul(hash ^ (hash >>> 12), 0x297a2d39);
  return ((hash ^ (hash >>> 15)) >>> 0) / 2 ** 32;
}

/** For a space without a picture: by its name, so that it has the same colour everywhere. */
export const useSpaceFallbackImageColour = (spaceName: string | null | undefined): string =>
  FALLBACK_COLOURS[Math.floor(numberOf(spaceName ?? '') * FALLBACK_COLOURS.length)]!;
