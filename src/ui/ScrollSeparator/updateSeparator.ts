/**
 * Called from a screen's scroll handler: hides the line near the top, shows it further down,
 * and sets the flag only when it changes, so that scrolling doesn't redraw the screen.
 */
export function updateSeparator(
  isHidden: boolean,
  setIsHidden: (isHidden: boolean) => void,
  offset: number,
  threshold = 5,
): void {
  const shouldHide = offset <= threshold;
  if (shouldHide !== isHidden) setIsHidden(shouldHide);
}
