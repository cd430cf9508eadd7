import { type Bench, report } from '../bench.ts';
import { byTestId } from '../probes.ts';
import { reportTyping } from '../typing.ts';

/** Typing in the search through some thousand races. */
export default async function raceSearch(bench: Bench) {
  const phone = await bench.openPhone(await bench.createWorld(), { as: 'ana' });
  const { page } = phone;
  await phone.launch(byTestId('race'), '/createPlan');
  await phone.settle();
  report('longest freeze while the races arrive', await phone.longestTask(() => page.getByTestId('race').tap()), 'ms');

  await reportTyping(phone, page.getByTestId('search-input'), ['marathon lon', 'run park', 'new york half'], 'races');
}
