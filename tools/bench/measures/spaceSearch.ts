import { spaces } from '../../../e2e/screens/spaces.ts';
import type { Bench } from '../bench.ts';
import { byTestId } from '../probes.ts';
import { reportTyping } from '../typing.ts';

const SPACES = 10_000;
const PLACES = ['London', 'Málaga', 'Lyon', 'Zürich', 'Chicago'];
const EVENTS = ['Harbour Marathon', 'Castle Half Marathon', 'Mountain Run', 'Park 10km'];

/** An index as the server would hand it out if it had so many. */
function indexOf(address: string): string {
  const entry = (index: number) => ({
    id: `space ${index}`,
    name: `${PLACES[index % PLACES.length]} ${EVENTS[index % EVENTS.length]} ${index}`,
    city: PLACES[index % PLACES.length],
    country: 'GB',
    date: '2027-05-23',
    membersCount: (index * 7919) % 5000,
    iconUri: `${address}/pictures/artwork-space-general-icon?${index}`,
  });
  return JSON.stringify({ RACE: Array.from({ length: SPACES }, (_, index) => entry(index)) });
}

/** Typing in the search through ten thousand spaces. */
export default async function spaceSearch({ createWorld, openPhone }: Bench) {
  const world = await createWorld();
  const phone = await openPhone(world, { as: 'ana' });
  const { page } = phone;
  await page.route('**/graphql', async (route) => {
    if (!route.request().postData()?.includes('GetCommunitySpaceIndexConfig')) return route.fallback();
    const index = { __typename: 'ConfigFile', filename: 'spaces', content: indexOf(world.address) };
    await route.fulfill({ json: { data: { getCommunitySpaceIndexConfig: index } } });
  });
  await phone.launch(byTestId('community-tab'));
  await phone.settle();
  const { stacks = [], route } = spaces.popular;
  await page.evaluate((to) => window.device.openScreen!(to), { path: [...stacks, route] });
  await phone.settle();
  await reportTyping(phone, page.getByTestId('space-search'), ['marathon lon', 'castle', 'zuri'], 'spaces');
}
