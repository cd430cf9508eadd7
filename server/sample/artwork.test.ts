/*
 * Fetches the pictures whose addresses a test server hands out and compares their bytes. Tips,
 * spaces, search icons and indexed races must all differ within their list, while the popular
 * races of a country may repeat a picture as long as the two aren't neighbours. Every download
 * goes through one cache that the checks share, and must arrive as WebP.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { startTestServer } from '../testing/index.ts';

const { newWorld, ask } = await startTestServer();

const COUNTRIES = ['GB', 'US', 'DE', 'SE'];

test('each tip, space and race shows a picture of its own, which differs from its neighbours in a list', async () => {
  const world = await newWorld({ now: '2027-03-10T09:00:00Z' });
  const loaded = new Map<string, Promise<string>>();
  const load = async (address: string) => {
    const response = await fetch(address);
    assert.equal(response.headers.get('content-type'), 'image/webp', address);
    return Buffer.from(await response.arrayBuffer()).toString('base64');
  };
  const pictureAt = (address: string) => {
    // The promise is stored before the download ends, so parallel requests for one address share
    // it.
    if (!loaded.has(address)) loaded.set(address, load(address));
    return loaded.get(address)!;
  };
  const allDiffer = async (list: string, addresses: string[]) => {
    // Without a minimum, an empty list would pass. The Set below compares Base64 text, as two
    // Buffers with equal bytes would count as different.
    assert.ok(addresses.length >= 3, list);
    assert.equal(new Set(await Promise.all(addresses.map(pictureAt))).size, addresses.length, list);
  };

  const { getTodayTips } = await ask(world, 'ana', 'GetTodayHomeData');
  await allDiffer(
    'tips',
    getTodayTips.map(({ imageUrl }: { imageUrl: string }) => imageUrl),
  );

  for (const type of ['GENERAL', 'AMBASSADOR', 'LOCATION', 'RACE']) {
    const { getSpacesByType } = await ask(world, 'ana', 'GetCommunitySpacesByType', {
      type,
      pagination: { limit: 50 },
    });
    const spaces: Record<'iconUri' | 'backgroundImageUri', string>[] = getSpacesByType.spaces;
    await allDiffer(
      type,
      spaces.flatMap(({ iconUri, backgroundImageUri }) => [iconUri, backgroundImageUri]),
    );
  }

  const { getCommunitySpaceIndexConfig } = await ask(world, 'ana', 'GetCommunitySpaceIndexConfig');
  const groups: Record<string, { iconUri: string }>[] = Object.values(JSON.parse(getCommunitySpaceIndexConfig.content));
  await allDiffer(
    'search',
    groups.flatMap((group) => Object.values(group).map(({ iconUri }) => iconUri)),
  );

  for (const countryCode of COUNTRIES) {
    const { getMostPopularRaces } = await ask(world, 'new', 'GetMostPopularRaces', { countryCode });
    const pictures = await Promise.all(
      getMostPopularRaces.map(async ({ id, imageLowResUrl }: Record<string, string>) => {
        const { getRace } = await ask(world, 'new', 'GetRace', { id });
        // Headers ask for it by its name.
        if (getRace.image) await pictureAt(`${world.address}/race_images/app/${getRace.image}.jpg`);
        // A race without an address yields a falsy value, which the search for neighbours passes
        // over.
        return imageLowResUrl && pictureAt(imageLowResUrl);
      }),
    );
    // The first race is compared with undefined and can't match; -1 means that nothing repeats.
    const repeated = pictures.findIndex((picture, index) => picture && picture === pictures[index - 1]);
    assert.equal(repeated, -1, `${countryCode}: ${getMostPopularRaces[repeated]?.name}`);
  }

  const { getRaceIndexConfig } = await ask(world, 'new', 'GetRaceIndexConfig');
  const races: { imageLowResUrl?: string }[] = Object.values(JSON.parse(getRaceIndexConfig[0].content));
  // Races that share an address count once, or allDiffer would take them for a repeat.
  const listed = new Set(races.flatMap(({ imageLowResUrl }) => imageLowResUrl ?? []));
  await allDiffer('races', [...listed]);
});
