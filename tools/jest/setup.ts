import { randomUUID } from 'node:crypto';
import { deserialize, serialize } from 'node:v8';

import { cleanup } from '@testing-library/react';

afterEach(cleanup);

// Phones and browsers have these, the test's browser hasn't.
globalThis.crypto.randomUUID ??= randomUUID;
globalThis.structuredClone ??= (value) => deserialize(serialize(value));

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
