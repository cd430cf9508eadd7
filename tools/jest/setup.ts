import { randomUUID } from 'node:crypto';
import { deserialize, serialize } from 'node:v8';

import { cleanup, configure } from '@testing-library/react';

afterEach(cleanup);

// `npm test` keeps the machine busy, and a test may wait for too long. What is broken fails again.
if (process.env.TEST_CORES) jest.retryTimes(1, { logErrorsBeforeRetry: true });

// A screen's markup is hundreds of lines of boxes; its texts tell more.
configure({
  // The usual second is too short for a busy machine, and costs nothing where things come in time.
  asyncUtilTimeout: 10_000,
  getElementError(message, container) {
    const texts = [...container.querySelectorAll('*')].flatMap(
      (each) => (each.children.length === 0 && each.textContent) || [],
    );
    return new Error(`${message}\n\nOn the screen: ${texts.join(' | ')}`);
  },
});

// Real browsers have these, the test's hasn't.
globalThis.crypto.randomUUID ??= randomUUID;
globalThis.structuredClone ??= (value) => deserialize(serialize(value));

// This browser can neither draw an animation nor play a sound.
jest.mock('@/platform/animation/webPlayer', () => ({ createPlayer: async () => undefined }));
if (globalThis.HTMLMediaElement)
  Object.assign(HTMLMediaElement.prototype, { play: async () => {}, pause() {}, load() {} });

// The navigators measure themselves, which this browser can't.
globalThis.ResizeObserver ??= class {
  observe() {}
  unobserve() {}
  disconnect() {}
};

// Animations need a browser that draws: with reduced motion, things come and go at once.
globalThis.matchMedia ??= (media) =>
  Object.assign(new EventTarget(), {
    media,
    matches: media.includes('prefers-reduced-motion'),
    onchange: null,
    addListener() {},
    removeListener() {},
  });
// The animation library would remind every test file of that.
const { warn } = console;
console.warn = (...args) => String(args[0]).includes('Reduced motion setting is enabled') || warn(...args);
