/** The strips of the simulated phone's display that its notch and its home bar take. */
export const INSETS = { top: 47, bottom: 34, left: 0, right: 0 };

// A page can't set env(safe-area-inset-…). The safe area library reads them as the padding of a hidden element, which
// gets ours instead. The notch and the bar are no elements, so that neither a finger nor a test can find them.
const STYLE = `
  body > div[style*="safe-area-inset-top"] { padding: ${INSETS.top}px 0 ${INSETS.bottom}px !important; }
  body::before, body::after { content: ''; position: fixed; left: 50%; translate: -50%; z-index: 2147483647;
    pointer-events: none; }
  body::before { top: 0; width: 156px; height: 32px; border-radius: 0 0 20px 20px; background: #000;
    box-shadow: 0 0 0 1px rgb(255 255 255 / 18%); }
  body::after { bottom: 8px; width: 128px; height: 5px; border-radius: 3px; background: #8a8a8e; }
`;

/** Gives the page a notch and a home bar: a screen that forgets its safe area then shows it, as on a phone. */
export function showInsets(): void {
  document.head.append(Object.assign(document.createElement('style'), { textContent: STYLE }));
}
