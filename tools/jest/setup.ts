import { cleanup } from '@testing-library/react';

afterEach(cleanup);

// The navigators measure themselves, which this browser can't.
globalThis.ResizeObserver ??= class {
  observe() {}
  unobserve() {}
  disconnect() {}
};

// Asked for reduced motion and the colour scheme.
window.matchMedia ??= (media) =>
  Object.assign(new EventTarget(), { media, matches: false, onchange: null, addListener() {}, removeListener() {} });
