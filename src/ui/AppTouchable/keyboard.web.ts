import type { GestureResponderEvent, Role } from 'react-native';

/**
 * Drawn over the control: its own content would hide an outline, and what clips it would cut one off. Of two tones one
 * shows on every colour.
 */
const FOCUS_RING = `
  :is(button, div)[tabindex="0"]:focus-visible { outline: none; }
  :is(button, div)[tabindex="0"]:focus-visible::after {
    content: ''; position: absolute; inset: 0; z-index: 1; border-radius: inherit; pointer-events: none;
    box-shadow: inset 0 0 0 2px #0c66e4, inset 0 0 0 4px #fff;
  }`;

const style = document.createElement('style');
style.textContent = FOCUS_RING;
document.head.append(style);

/** Boxes, switches and radio buttons answer the space bar; react-native-web presses only buttons with it. */
export const pressOnSpace = (press: (event: GestureResponderEvent) => void, role: Role = 'button') => ({
  onKeyDown(event: KeyboardEvent) {
    if (event.key !== ' ' || event.repeat || role === 'button' || role === 'link') return;
    event.preventDefault();
    press(event as unknown as GestureResponderEvent);
  },
});
