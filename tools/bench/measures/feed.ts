import { community } from '../../../e2e/screens/community.ts';
import { type Bench, report } from '../bench.ts';
import { byTestId } from '../probes.ts';

const POST = byTestId('community-post');

/** The community's feed, whose pictures and further pages load while it scrolls. */
export default async function feed({ createWorld, openPhone }: Bench) {
  const { as, flags } = community.feedWithPictures;
  const phone = await openPhone(await createWorld(), { as, flags });
  const { page } = phone;
  await phone.launch(byTestId('community-tab'));
  await phone.settle();
  const opened = await phone.pressToPaint(page.getByTestId('community-tab'), POST);
  report('press on the Community tab to a painted post', opened, 'ms');
  await phone.settle();

  const down = await phone.frames(phone.scroll);
  report('frames a second while scrolling posts with pictures', down.perSecond, 'fps', 58);
  report('frames above 25 ms', down.slowShare, '%', 1);

  const like = page.getByTestId('community-post').getByRole('button', { name: /^\d+ likes?$/ });
  const inSight = like.filter({ visible: true }).first();
  // Rows that come in, and a page that loads with them, are no part of the press.
  await inSight.scrollIntoViewIfNeeded();
  await phone.settle();
  const label = `${await inSight.getAttribute('aria-label')}`;
  const liked = {
    selector: `[aria-label="${label.replace(/^\d+/, (count) => String(Number(count) + 1))}, one of them yours"]`,
  };
  report('press on a like to its painted heart', await phone.pressToPaint(inSight, liked), 'ms', 100);
}
