import { clock } from '@/platform/clock';

const FILES: Record<string, string> = {
  'Inter-Regular': require('@assets/fonts/Inter-Regular.ttf'),
  'Inter-Medium': require('@assets/fonts/Inter-Medium.ttf'),
  'Inter-SemiBold': require('@assets/fonts/Inter-SemiBold.ttf'),
  'Inter-Bold': require('@assets/fonts/Inter-Bold.ttf'),
  'Inter-BoldItalic': require('@assets/fonts/Inter-BoldItalic.ttf'),
  'Manrope-Medium': require('@assets/fonts/Manrope-Medium.ttf'),
  'Manrope-SemiBold': require('@assets/fonts/Manrope-SemiBold.ttf'),
  'Manrope-Bold': require('@assets/fonts/Manrope-Bold.ttf'),
  'Manrope-ExtraBold': require('@assets/fonts/Manrope-ExtraBold.ttf'),
};

/** The first screen waits only for the faces that it shows. */
const OTHERS_DELAY_MS = 3000;

/** Makes the faces known to the page under the names that text types use. */
export function loadFonts(): void {
  const faces = Object.entries(FILES).map(
    ([name, file]) =>
      new FontFace(name, `url(${file})`, {
        style: name.endsWith('Italic') ? 'italic' : 'normal',
        // A face answers for every weight; otherwise the browser thickens a face that is bold already.
        weight: '100 900',
        // The browser would bridge the moment with its book face.
        display: 'block',
      }),
  );
  faces.forEach((face) => document.fonts.add(face));
  // Later screens find theirs, and don't change their letters under the runner's eyes.
  clock.setTimeout(() => faces.forEach((face) => face.load().catch(() => {})), OTHERS_DELAY_MS);
}
