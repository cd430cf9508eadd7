import { type Bench, median, report } from '../bench.ts';
import { byTestId } from '../probes.ts';

/** Runs in the page: the time from the next key press to the frame that follows the last change it brings about. */
function watchKey() {
  const QUIET_MS = 400;
  const time = new Promise<number>((resolve) => {
    let pressed = 0;
    let painted = 0;
    let quiet: ReturnType<typeof setTimeout>;
    const changed = () => {
      requestAnimationFrame(() => setTimeout(() => (painted = performance.now())));
      clearTimeout(quiet);
      quiet = setTimeout(() => {
        observer.disconnect();
        resolve(painted - pressed);
      }, QUIET_MS);
    };
    const observer = new MutationObserver(changed);
    const onKey = ({ timeStamp }: Event) => {
      pressed = timeStamp;
      observer.observe(document.body, { subtree: true, childList: true, characterData: true });
      changed();
    };
    addEventListener('keydown', onKey, { capture: true, once: true });
  });
  return { time };
}

/** Typing in the search through some thousand races. */
export default async function raceSearch(bench: Bench) {
  const phone = await bench.openPhone(await bench.createWorld(), { as: 'ana' });
  const { page } = phone;
  await phone.launch(byTestId('race'), '/createPlan');
  await phone.settle();
  report('longest freeze while the races arrive', await phone.longestTask(() => page.getByTestId('race').tap()), 'ms');

  const field = page.getByTestId('search-input');
  await field.tap();
  const times: number[] = [];
  for (const query of ['marathon lon', 'run park', 'new york half']) {
    await field.fill('');
    await phone.settle();
    for (const key of query) {
      const watch = await page.evaluateHandle(watchKey);
      await page.keyboard.press(key);
      times.push(await watch.evaluate(({ time }) => time));
    }
  }
  report('key press to the painted races', median(times), 'ms', 50);
  report('the slowest key press', Math.max(...times), 'ms', 50);
}
