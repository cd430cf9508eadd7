import type { Capture } from './types';

export type { Capture } from './types';

const QUALITY = 0.92;
/** Phones have three pixels to the point. */
const SCALE = 3;

/** The library is large, and only share cards need it. */
const loadLibrary = () => import('html2canvas-pro');

/**
 * The library draws a copy of the page, which lacks the app's fonts. It rasterises vector drawings apart, where no font
 * reaches, and places spaced letters one by one: so the copy has its charts' labels as plain text, and no letter spacing.
 */
function prepareCopy(original: HTMLElement, copy: HTMLElement) {
  for (const face of document.fonts) copy.ownerDocument.fonts.add(face);
  const frame = original.getBoundingClientRect();
  const labels = [...copy.querySelectorAll('svg text')];
  original.querySelectorAll('svg text').forEach((text, index) => {
    const { left, top, height } = text.getBoundingClientRect();
    const { fontFamily, fontSize, fontWeight, fill } = getComputedStyle(text);
    const label = copy.ownerDocument.createElement('span');
    label.textContent = text.textContent;
    Object.assign(label.style, {
      position: 'absolute',
      left: `${left - frame.left}px`,
      top: `${top - frame.top}px`,
      lineHeight: `${height}px`,
      whiteSpace: 'nowrap',
      color: fill,
      fontFamily,
      fontSize,
      fontWeight,
    });
    labels[index]?.remove();
    copy.append(label);
  });
  for (const element of copy.querySelectorAll<HTMLElement>('div, span')) {
    element.style.letterSpacing = 'normal';
    // Else what has faded out would begin anew.
    element.style.animation = 'none';
    // The library enlarges a plain fade, with a line where it ends, but draws a repeating one sharply.
    element.style.backgroundImage = element.style.backgroundImage.replace(/^linear-/, 'repeating-linear-');
  }
}

/** The library copies the whole page: the screens beneath and their maps would take most of its time. */
const takesNoRoom = (element: Element) =>
  element instanceof HTMLCanvasElement || getComputedStyle(element).display === 'none';

export const capture: Capture = {
  async view(view) {
    // A view is its element here.
    const element = view as unknown as HTMLElement;
    await document.fonts.ready;
    await Promise.all([...element.querySelectorAll('img')].map((image) => image.decode().catch(() => {})));
    const { default: draw } = await loadLibrary();
    const { width, height } = element.getBoundingClientRect();
    const canvas = await draw(element, {
      // A last pixel that is half empty would turn black.
      width: Math.floor(width),
      height: Math.floor(height),
      scale: SCALE,
      useCORS: true,
      logging: false,
      backgroundColor: null,
      ignoreElements: (other) => document.body.contains(other) && !element.contains(other) && takesNoRoom(other),
      onclone: (_, copy) => prepareCopy(element, copy),
    });
    const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', QUALITY));
    if (!blob) throw new Error('The view could not be drawn');
    return URL.createObjectURL(blob);
  },
};
