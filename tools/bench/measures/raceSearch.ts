import { type Bench, median, report } from '../bench.ts';
import { byTestId } from '../probes.ts';

/** Runs in the page: the times from the next key press to the frame with its letter, and to that after its last change. */
function watchKey() {
  const QUIET_MS = 400;
  const time = new Promise<{ letter: number; races: number }>((resolve) => {
    let pressed = 0;
    const painted: number[] = [];
    let quiet: ReturnType<typeof setTimeout>;
    const changed = () => {
      requestAnimationFrame(() => setTimeout(() => painted.push(performance.now() - pressed)));
      clearTimeout(quiet);
      quiet = setTimeout(() => {
        observer.disconnect();
        resolve({ letter: painted[0]!, races: painted.at(-1)! });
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
  const letters: number[] = [];
  const times: number[] = [];
  for (const query of ['marathon lon', 'run park', 'new york half']) {
    await field.fill('');
    await phone.settle();
    for (const key of query) {
      const watch = await page.evaluateHandle(watchKey);
      await page.keyboard.press(key);
      const { letter, races } = await watch.evaluate(({ time }) => time);
      letters.push(letter);
      times.push(races);
    }
  }
  report('the slowest key press to its letter', Math.max(...letters), 'ms', 50);
  report('key press to the painted races', median(times), 'ms', 50);
  report('the slowest key press to the painted races', Math.max(...times), 'ms', 50);
}
