// The test's browser lays nothing out, and sheets and long lists do nothing until they know their size. Here every view
// is told that it fills a small phone's window. What depends on true sizes belongs in a browser test.
const WIDTH = 360;
const HEIGHT = 640;

const SIZES = { offsetWidth: WIDTH, clientWidth: WIDTH, offsetHeight: HEIGHT, clientHeight: HEIGHT };
for (const [name, value] of Object.entries(SIZES)) {
  Object.defineProperty(HTMLElement.prototype, name, { value, configurable: true });
}

class Observer {
  readonly #report: (entries: { target: Element; contentRect: object }[]) => void;

  constructor(report: () => void) {
    this.#report = report;
  }

  observe(target: Element) {
    setTimeout(() => this.#report([{ target, contentRect: { x: 0, y: 0, width: WIDTH, height: HEIGHT } }]));
  }

  unobserve() {}
  disconnect() {}
}

Object.assign(globalThis, { ResizeObserver: Observer });
window.dispatchEvent(new Event('resize'));
