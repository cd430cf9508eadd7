/*
 * Checks races through the API of a test server: what the index lists, who can see a race that a
 * runner entered, and when a second entry counts as the same race. Each test has a world of its
 * own with a fixed clock, so the expected dates can be written out.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { startTestServer } from '../testing/index.ts';

const { newWorld, ask } = await startTestServer();

interface Entry {
  id: string;
  name: string;
  date: string;
}

test('the index lists the races of the coming year and a half, and those that the runner has entered', async () => {
  const world = await newWorld({ now: '2027-03-10T09:00:00Z' });
  const index = async (runner = 'new') => {
    const { getRaceIndexConfig } = await ask(world, runner, 'GetRaceIndexConfig');
    const [file] = getRaceIndexConfig.filter(({ filename }: { filename: string }) => filename === 'name.store');
    return Object.values(JSON.parse(file.content)) as Entry[];
  };
  const listed = await index();
  assert.ok(listed.length > 2000);
  // Both ends belong to the range, 18 months apart. Dates written as year, month and day can be
  // compared as text.
  assert.ok(listed.every(({ date }) => date >= '2027-03-10' && date <= '2028-09-10'));
  // One event's distances of one year belong together; its years don't.
  const [first] = listed;
  // The second part of an id is the event's key, so this gathers all its lengths and years.
  const events = listed.filter(({ id }) => id.split('_')[1] === first!.id.split('_')[1]);
  assert.ok(events.length > 1);
  const { getRaces } = await ask(world, 'new', 'GetRaces', { raceIds: events.map(({ id }) => id) });
  assert.deepEqual(
    getRaces.map(({ name }: Entry) => name),
    events.map(({ name }) => name),
  );

  const input = {
    name: 'Village Run',
    city: 'York',
    country: 'GB',
    date: '2027-05-02',
    distance: '10km',
    distanceValue: 10_000,
  };
  const { id } = (await ask(world, 'new', 'CreateRace', { input })).createRace;
  assert.ok((await index()).some((entry) => entry.id === id));
  assert.ok(!(await index('ana')).some((entry) => entry.id === id));
  // A friend who joins in takes it with the plan.
  assert.equal((await ask(world, 'ana', 'GetRace', { id })).getRace.name, 'Village Run');
  // An id that fits neither an event nor an entered race gives null, not an error.
  assert.equal((await ask(world, 'ana', 'GetRace', { id: '-' })).getRace, null);
});

test('a race that its runner enters again is the one that is there', async () => {
  const world = await newWorld({ now: '2027-03-10T09:00:00Z' });
  const race = { name: 'Village Run', city: 'York', country: 'GB', date: '2027-05-02', distance: '10km' };
  const enter = async (changed: object = {}, runner = 'new') => {
    const input = { ...race, distanceValue: 10_000, elevationProfile: 'Flat', searchString: 'vill', ...changed };
    return (await ask(world, runner, 'CreateRace', { input })).createRace.id as string;
  };
  const id = await enter();
  // Case, spaces, hilliness and search text are no part of what makes a race the same.
  assert.equal(
    await enter({ name: ' village  run', city: 'YORK ', elevationProfile: 'Hilly', searchString: null }),
    id,
  );
  // Each differs from the first in one respect: day, city, length or runner.
  const others = [
    await enter({ date: '2027-05-03' }),
    await enter({ city: 'Leeds' }),
    await enter({ distance: '5km', distanceValue: 5000 }),
    await enter({}, 'ana'),
  ];
  assert.equal(new Set([id, ...others]).size, 5);
});
