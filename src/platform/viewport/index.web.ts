import type { Viewport } from './types';

export const viewport: Viewport = {
  watch(view, listener) {
    // Component tests have no layout.
    if (!globalThis.IntersectionObserver) {
      listener(true);
      return () => {};
    }
    const observer = new IntersectionObserver((changes) => listener(changes.at(-1)!.isIntersecting));
    observer.observe(view as unknown as Element);
    return () => observer.disconnect();
  },
};
