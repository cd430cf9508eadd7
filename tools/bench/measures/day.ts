import { type Bench, medianOf, report } from '../bench.ts';
import { openLongPlan } from '../longPlan.ts';

const DAY = '[data-testid="train-day-detail-screen"]';
/** The steps wait so long before they fade in. */
const ENTRY_DELAY_MS = 100;

/** Opens a day of a plan of 26 weeks from the week view, with and without the network. */
export default async function day(bench: Bench) {
  const phone = await openLongPlan(bench);
  const { page } = phone;
  const week = page.getByRole('heading', { name: 'Week 1', exact: true });
  await phone.scrollTo(week);
  await week.tap();
  await phone.settle();

  const card = page.getByTestId('train-week-detail-screen').locator(':text-is("Relaxed Run"):not([inert] *)').first();
  const open = async (selector: string) => {
    const ms = await phone.pressToPaint(card, { selector });
    await phone.settle();
    await page.locator(DAY).getByRole('button', { name: 'Go back' }).tap();
    await phone.settle();
    return ms;
  };
  const title = `${DAY} [data-testid="train-day-detail-title"]`;

  report('press on a workout to its painted day, the first time', await open(title), 'ms', 300);
  report('press on a workout to its painted day', await medianOf(3, () => open(title)), 'ms', 300);
  const steps = await medianOf(3, () => open(`${DAY} [data-testid="description"]`));
  report('press on a workout to its steps, less their given delay', steps - ENTRY_DELAY_MS, 'ms', 250);

  await page.evaluate(() => window.device.network.set({ state: 'offline' }));
  report('press on a workout to its painted day, offline', await medianOf(3, () => open(title)), 'ms', 300);
}
