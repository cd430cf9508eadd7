import { compressedKilobytes, firstScripts } from '../../../e2e/support/start.ts';
import { type Bench, medianOf, report } from '../bench.ts';
import { byTestId } from '../probes.ts';

/** The very first start: nothing is stored, nothing is cached. */
export default async function welcome({ createWorld, openPhone }: Bench) {
  const world = await createWorld();
  let size = 0;
  const time = await medianOf(5, async () => {
    const { page, launch } = await openPhone(world);
    const shown = await launch(byTestId('welcome-screen'));
    size = compressedKilobytes(await firstScripts(page));
    await page.context().close();
    return shown;
  });
  report('compressed JavaScript before the welcome screen', size, 'KB', 400);
  report('time to the welcome screen', time, 'ms', 900);
}
