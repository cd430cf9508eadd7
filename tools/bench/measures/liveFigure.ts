import { type Bench, report } from '../bench.ts';
import { byTestId } from '../probes.ts';

export default async function liveFigure({ createWorld, openPhone }: Bench) {
  const { page, launch, busyTime } = await openPhone(await createWorld());
  await launch(byTestId('stopwatch'), '/?gallery=live');
  await page.waitForTimeout(1000);
  const count = async () => Number(await page.getByTestId('stopwatch').textContent());
  const before = await count();
  const busy = await busyTime(() => page.waitForTimeout(5000));
  report('main thread per update of a live figure', busy / ((await count()) - before), 'ms');
}
