import { FontDisplay, type FontResource, loadAsync } from 'expo-font';

// A face answers for every weight; otherwise the browser thickens a face that is bold already.
const face = (uri: number, style: FontResource['style'] = 'normal'): FontResource => ({
  uri,
  style,
  weight: '100 900',
  display: FontDisplay.SWAP,
});

/** Makes the faces known to the page under the names that text types use. */
export function loadFonts(): Promise<void> {
  return loadAsync({
    'Inter-Regular': face(require('@assets/fonts/Inter-Regular.ttf')),
    'Inter-Medium': face(require('@assets/fonts/Inter-Medium.ttf')),
    'Inter-SemiBold': face(require('@assets/fonts/Inter-SemiBold.ttf')),
    'Inter-Bold': face(require('@assets/fonts/Inter-Bold.ttf')),
    'Inter-BoldItalic': face(require('@assets/fonts/Inter-BoldItalic.ttf'), 'italic'),
    'Manrope-Medium': face(require('@assets/fonts/Manrope-Medium.ttf')),
    'Manrope-SemiBold': face(require('@assets/fonts/Manrope-SemiBold.ttf')),
    'Manrope-Bold': face(require('@assets/fonts/Manrope-Bold.ttf')),
    'Manrope-ExtraBold': face(require('@assets/fonts/Manrope-ExtraBold.ttf')),
  });
}
