import { clock } from '@/platform/clock';

import { type Alphabet, ALPHABETS } from './alphabets';

const FILES: Record<string, Record<Alphabet, string>> = {
  'Inter-Regular': {
    latin: require('@assets/fonts/web/Inter-Regular-latin.woff2'),
    more: require('@assets/fonts/web/Inter-Regular-more.woff2'),
  },
  'Inter-Medium': {
    latin: require('@assets/fonts/web/Inter-Medium-latin.woff2'),
    more: require('@assets/fonts/web/Inter-Medium-more.woff2'),
  },
  'Inter-SemiBold': {
    latin: require('@assets/fonts/web/Inter-SemiBold-latin.woff2'),
    more: require('@assets/fonts/web/Inter-SemiBold-more.woff2'),
  },
  'Inter-Bold': {
    latin: require('@assets/fonts/web/Inter-Bold-latin.woff2'),
    more: require('@assets/fonts/web/Inter-Bold-more.woff2'),
  },
  'Inter-BoldItalic': {
    latin: require('@assets/fonts/web/Inter-BoldItalic-latin.woff2'),
    more: require('@assets/fonts/web/Inter-BoldItalic-more.woff2'),
  },
  'Manrope-Medium': {
    latin: require('@assets/fonts/web/Manrope-Medium-latin.woff2'),
    more: require('@assets/fonts/web/Manrope-Medium-more.woff2'),
  },
  'Manrope-SemiBold': {
    latin: require('@assets/fonts/web/Manrope-SemiBold-latin.woff2'),
    more: require('@assets/fonts/web/Manrope-SemiBold-more.woff2'),
  },
  'Manrope-Bold': {
    latin: require('@assets/fonts/web/Manrope-Bold-latin.woff2'),
    more: require('@assets/fonts/web/Manrope-Bold-more.woff2'),
  },
  'Manrope-ExtraBold': {
    latin: require('@assets/fonts/web/Manrope-ExtraBold-latin.woff2'),
    more: require('@assets/fonts/web/Manrope-ExtraBold-more.woff2'),
  },
};

/** The first screen waits only for the faces that it shows. */
const OTHERS_DELAY_MS = 3000;

function addFaces(alphabet: Alphabet): FontFace[] {
  const unicodeRange = ALPHABETS[alphabet]
    .map(([first, last]) => `U+${first.toString(16)}-${last.toString(16)}`)
    .join();
  return Object.entries(FILES).map(([name, files]) => {
    const face = new FontFace(name, `url(${files[alphabet]})`, {
      unicodeRange,
      style: name.endsWith('Italic') ? 'italic' : 'normal',
      // A face answers for every weight; otherwise the browser thickens a face that is bold already.
      weight: '100 900',
      // The browser would bridge the moment with its book face.
      display: 'block',
    });
    document.fonts.add(face);
    return face;
  });
}

/** Makes the faces known to the page under the names that text types use. */
export function loadFonts(): void {
  addFaces('more');
  const common = addFaces('latin');
  // Later screens find theirs, and don't change their letters under the runner's eyes.
  clock.setTimeout(() => common.forEach((face) => face.load().catch(() => {})), OTHERS_DELAY_MS);
}
