import { type Bench, report } from '../bench.ts';
import { byTestId } from '../probes.ts';

export default async function rows({ createWorld, openPhone }: Bench) {
  const phone = await openPhone(await createWorld());
  await phone.launch(byTestId('rows', 'Morning run 1'), '/?gallery=rows');
  await phone.settle();
  const { perSecond, slowShare } = await phone.frames(phone.scroll);
  report('frames a second while scrolling 2,000 rows', perSecond, 'fps');
  report('frames above 25 ms', slowShare, '%');
}
