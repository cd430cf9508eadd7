import { Asset } from 'expo-asset';
import { strFromU8, unzipSync } from 'fflate';
import lottie from 'lottie-web/build/player/lottie_light';

import { recolour } from './recolour';
import type { AnimationSource } from './types';

interface PlayerOptions {
  loop: boolean;
  fit: 'contain' | 'cover';
  colors: Record<string, string>;
}

const files = new Map<AnimationSource, Promise<string>>();

function load(source: AnimationSource): Promise<string> {
  const known = files.get(source);
  if (known) return known;
  const file = read(source);
  files.set(source, file);
  file.catch(() => files.delete(source));
  return file;
}

/** A ".lottie" file is a ZIP archive that holds the drawing as JSON. */
async function read(source: AnimationSource): Promise<string> {
  const response = await fetch(typeof source === 'string' ? source : Asset.fromModule(source).uri);
  if (!response.ok) throw new Error(`Animation not found: ${response.status}`);
  const entries = unzipSync(new Uint8Array(await response.arrayBuffer()), {
    filter: ({ name }) => /^(animations|a)\/.+\.json$/.test(name),
  });
  return strFromU8(Object.values(entries)[0]!);
}

/** `findBox` gives null when the view is gone by the time the file has come. */
export async function createPlayer(
  source: AnimationSource,
  { loop, fit, colors }: PlayerOptions,
  findBox: () => Element | null,
) {
  // The player writes into the drawing that it is given, so each gets its own.
  const drawing = recolour(JSON.parse(await load(source)), colors);
  const container = findBox();
  return (
    container &&
    lottie.loadAnimation({
      container,
      renderer: 'svg',
      loop,
      autoplay: false,
      animationData: drawing,
      rendererSettings: { preserveAspectRatio: fit === 'cover' ? 'xMidYMid slice' : 'xMidYMid meet' },
    })
  );
}
