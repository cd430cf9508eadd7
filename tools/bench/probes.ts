/** Something on the screen: a CSS selector, and a text that the element has to contain. */
export interface Sight {
  selector: string;
  text?: string;
}

export const byTestId = (id: string, text?: string): Sight => ({ selector: `[data-testid="${id}"]`, text });

/** A pause's banner waits its turn to rise, so the button answers first. */
export const RESUME = byTestId('pause-resume-button', 'Resume');

declare global {
  interface Window {
    probes: {
      isShown(sight: Sight): boolean;
      /** The time, since the page's start, at which the first frame that holds it was drawn. */
      whenPainted(sight: Sight): Promise<number>;
      /** The time at which the finger is next lifted. */
      whenPressed(): Promise<number>;
      /** Collects the length of every frame, until the returned function is called. */
      watchFrames(): () => number[];
    };
  }
}

/** Runs in the page, before the app. Times are read there: asking from outside would itself take a slowed browser long. */
export function installProbes() {
  const LIMIT_MS = 30_000;
  const nextFrame = () => new Promise(requestAnimationFrame);

  function isShown({ selector, text = '' }: Sight) {
    return [...document.querySelectorAll(selector)].some((element) => {
      // Tabs that aren't open lie behind the one that is.
      if (element.closest('[aria-hidden="true"]') || !element.textContent.includes(text)) return false;
      const { top, bottom, left, right } = element.getBoundingClientRect();
      const isInWindow = bottom > 0 && top < innerHeight && right > 0 && left < innerWidth;
      return isInWindow && element.checkVisibility({ visibilityProperty: true, opacityProperty: true });
    });
  }

  /** A message sent from a frame's callback is delivered once that frame is drawn. */
  const afterPaint = () =>
    new Promise<number>((resolve) => {
      const { port1, port2 } = new MessageChannel();
      port1.onmessage = () => resolve(performance.now());
      port2.postMessage(null);
    });

  window.probes = {
    isShown,
    async whenPainted(sight) {
      const end = performance.now() + LIMIT_MS;
      while (performance.now() < end) {
        await nextFrame();
        if (isShown(sight)) return afterPaint();
      }
      throw new Error(`${JSON.stringify(sight)} never showed`);
    },
    whenPressed: () =>
      new Promise((resolve) => {
        addEventListener('pointerup', ({ timeStamp }) => resolve(timeStamp), { capture: true, once: true });
      }),
    watchFrames() {
      const times: number[] = [];
      let request = requestAnimationFrame(function note() {
        times.push(performance.now());
        request = requestAnimationFrame(note);
      });
      return () => {
        cancelAnimationFrame(request);
        return times.slice(1).map((time, index) => time - times[index]!);
      };
    },
  };
}
