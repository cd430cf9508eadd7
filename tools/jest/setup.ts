import { randomUUID } from 'node:crypto';

import { cleanup } from '@testing-library/react';

afterEach(cleanup);

globalThis.crypto.randomUUID ??= randomUUID;

// The navigators measure themselves, which this browser can't.
globalThis.ResizeObserver ??= class {
  observe() {}
  unobserve() {}
  disconnect() {}
};

// Animations need a browser that draws: with reduced motion, things come and go at once.
window.matchMedia ??= (media) =>
  Object.assign(new EventTarget(), {
    media,
    matches: media.includes('prefers-reduced-motion'),
    onchange: null,
    addListener() {},
    removeListener() {},
  });
