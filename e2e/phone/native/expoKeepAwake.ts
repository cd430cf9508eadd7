import { expoModule, whenKilled } from '../support/nativeHalf';

/** As on Android, where only a window can be told to keep the display on. */
export const display = { hasWindow: true, isKeptOn: false };
const tags = new Set<string>();

whenKilled(() => {
  tags.clear();
  Object.assign(display, { hasWindow: true, isKeptOn: false });
});

function needWindow() {
  if (!display.hasWindow) throw new Error('The current activity is no longer available');
}

expoModule('ExpoKeepAwake', {
  async activate(tag) {
    needWindow();
    if (tags.size === 0) display.isKeptOn = true;
    tags.add(tag);
  },
  async deactivate(tag) {
    needWindow();
    if (tags.size === 1 && tags.has(tag)) display.isKeptOn = false;
    tags.delete(tag);
  },
});
