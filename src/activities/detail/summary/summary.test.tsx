/*
 * Runs the whole activity page against a simulated server and device, from what it shows for
 * different activities to syncing, unlinking and deleting them. A test opens an activity by its
 * name, acts through visible buttons, and then checks the screen, the toast, the open routes or
 * the requests that were sent. Changes made through ask go straight to the simulated world, so the
 * app does not hear of them until it asks. Answers set with server.on stay in force until
 * server.answer is cleared.
 */
import { useNavigation } from '@react-navigation/native';
import { act, screen, waitFor } from '@testing-library/react';
import type { ComponentProps } from 'react';

import { GetAllActivitiesByDateDocument, GetAllUnlinkedActivitiesDocument, GetFullActivityDocument } from '@/api';
import { simulatedDevice } from '@/platform/simulator';
import { activityEdit } from '@/running/activity/activityEdit';
import { navigationRef } from '@/services/navigation';
import { add } from '@/services/outbox';
import { ROUTE_ACTIVITY_SUMMARY, ROUTE_SUPPORT_HOME } from '@/services/routes';
import { getWorkoutIdsFromMmkvStorage, setPhoneWorkoutToMkkvStorage } from '@/services/store';
import { calls, openRouteNames, openRoutes, pass, press, renderInApp, server, settle, toast } from '@/testing';
import type { AppOptions } from '@/testing/render';

import { keptRun } from '../../../../e2e/screens/activities.ts';
import { activityNamed } from '../../../../e2e/screens/activityDetail.ts';
import { ask } from '../../../../e2e/support/world.ts';
import { ActivitySummaryScreen } from './ActivitySummaryScreen';

type Props = ComponentProps<typeof ActivitySummaryScreen>;

/**
 * The hook for navigation works only inside a component, hence this wrapper around the screen.
 */
const Summary = ({ params }: Pick<Props['route'], 'params'>) => (
  <ActivitySummaryScreen
    navigation={useNavigation<Props['navigation']>()}
    route={{ key: '', name: ROUTE_ACTIVITY_SUMMARY, params }}
  />
);

/**
 * The app is first rendered empty, because only then is there a world in which to look up the
 * activity by name. The page comes with the second render, and the time that passes lets its first
 * requests finish.
 */
async function open(name: string, { as = 'varied', ...options }: AppOptions = {}) {
  const app = await renderInApp(null, { as, ...options });
  const params = await activityNamed(name)({ ask: (query) => ask(app.world!, as!, query) });
  await app.rerender(<Summary params={params} />);
  await pass(3, 1);
  return { ...app, id: params.activityId };
}

/**
 * The waiting time lets the menu close and the action begin before the test goes on.
 */
async function choose(action: string) {
  await press('More actions');
  await press(action);
  await pass(300);
}

/**
 * Keeps the order of the given texts and not that of the page, so it tells what is there but not
 * where.
 */
const shown = (texts: (string | RegExp)[]) => texts.filter((text) => screen.queryAllByText(text).length > 0);

/**
 * Plain texts match only as a whole, so "Pace" is not found in a longer label. The expected lists
 * below have to follow this order.
 */
const PARTS = [
  'Description',
  'Estimated',
  'Sync Run',
  'Sync Workout',
  'Share Run',
  'Shoes',
  'Laps',
  'Target',
  'Splits',
  'Pace',
  'Elevation',
  'More Analysis',
  'View on Strava',
];

// The rows differ in what an activity lacks: the treadmill run has an estimate but no elevation,
// the import has a link instead of the sync button, the strength workout has neither shoes nor
// sharing, and the run entered by hand has laps but no splits or charts.
test.each([
  [
    'Round the lake with the club',
    'Description, Sync Run, Share Run, Shoes, Laps, Target, Splits, Pace, Elevation, More Analysis',
  ],
  ['Rainy day', 'Estimated, Sync Run, Share Run, Shoes, Laps, Splits, Pace, More Analysis'],
  [
    'Lunch loop with Kelvo ✅',
    'Description, Share Run, Shoes, Laps, Splits, Pace, Elevation, More Analysis, View on Strava',
  ],
  ['Legs and core', 'Sync Workout'],
  ['Track, no watch', 'Share Run, Shoes, Laps'],
  ['', 'Share Run, Shoes'],
])('"%s" opens with what it has', async (name, parts) => {
  await open(name);
  expect(shown(PARTS).join(', ')).toBe(parts);
});

// With the flag off, a single line names the source, and a run entered by hand has none. The
// pattern also looks for "Sources", so that row would fail the test if it turned up.
test.each([
  ['Park and back', ['Synced from Garmin']],
  ['Rainy day', ['Treadmill workout']],
  ['Track, no watch', []],
])('without merging, the source of "%s" is %j', async (name, rows) => {
  await open(name, { flags: { merge_duplicate_activities: false } });
  expect(screen.queryAllByText(/Synced from|Treadmill workout|Sources/).map(({ textContent }) => textContent)).toEqual(
    rows,
  );
});

// Follows one button through a failed upload, one that works and a press too many.
test('a run is synced once and has no button any more, and one that failed keeps it', async () => {
  const { client } = await open('Rainy day');
  server.on('SyncActivityToStrava', { status: 500 });
  await press('Sync Run');
  expect(toast()).toBe('Error syncing activity to Strava');
  server.answer = undefined;
  // With the refreshed activity held back, the button stays on the page, and only its disabled
  // state can stop the third press.
  server.on('GetFullActivity', { status: 500 });
  await press('Sync Run');
  await press('Sync Run');
  // The failed request and the one that worked; the last press sent nothing.
  expect(server.sent('SyncActivityToStrava')).toHaveLength(2);
  server.answer = undefined;
  // Now the refresh gets through, and the activity it brings takes the button away.
  await act(() => client.refetch(['GetFullActivity']));
  expect(shown(['Sync Run', 'Share Run'])).toEqual(['Share Run']);
});

test('a failed refresh leaves the activity on the screen', async () => {
  const { client } = await open('Rainy day');
  server.on('GetFullActivity', { status: 500 });
  // The rejection is swallowed here because the test is about the page, which must go on showing
  // what it had instead of an offer to refresh.
  await act(() => client.refetch(['GetFullActivity']).catch(() => {}));
  await settle();
  expect(shown(['Rainy day', 'Refresh'])).toEqual(['Rainy day']);
});

// The page has to live on the entry from the list of activities, since its own query cannot be
// answered offline.
test('without a signal, new texts show on a page that only the history has told of', async () => {
  const { client, world, rerender } = await renderInApp(null, { as: 'varied' });
  const params = await activityNamed('Rainy day')({ ask: (query) => ask(world!, 'varied', query) });
  // Fills the cache with the history before the network goes. The full activity is not asked for
  // here.
  await client.query({ query: GetAllActivitiesByDateDocument, variables: { startDate: 0, endDate: world!.now } });
  act(() => simulatedDevice.network.set({ state: 'offline' }));
  await rerender(<Summary params={params} />);
  // This throws when nothing matches, so it is a check even without an expectation.
  screen.getAllByText('Rainy day');
  const id = params.activityId;
  // The edit waits in the outbox while there is no network, yet the page has to show the new name
  // at once.
  await act(() => add(client, activityEdit, id, { id, name: 'Sunny day' }));
  screen.getAllByText('Sunny day');
});

test('an activity that was deleted elsewhere is said to be gone, and nothing asks to try again', async () => {
  const { id, world } = await open('Round the lake with the club');
  // Deletes the activity behind the app's back, so the page still offers actions for it.
  await ask(world!, 'varied', `mutation { deleteActivity(input: { id: "${id}" }) }`);
  await choose('Unlink');
  expect(toast()).toBe('This activity is no longer available');
  await settle();
  // Neither the old content nor a button to refresh may remain, as trying again could not bring
  // the activity back.
  expect(shown(['Intervals', 'Refresh'])).toEqual([]);
  expect(screen.getByRole('alert').textContent).toBe('This activity is no longer available');
});

test('an activity whose deletion lost its answer is found gone, and its page closes', async () => {
  const { world } = await open('Round the lake with the club');
  // The deletion is really carried out before the connection breaks. The app sees a failure and
  // has to find out for itself that the activity is gone.
  server.on('DeleteActivity', async ({ query, variables }) => {
    await ask(world!, 'varied', query, variables);
    throw new TypeError('Connection lost');
  });
  await choose('Delete');
  await press('Delete activity');
  await waitFor(() => expect(openRoutes()).toEqual([]));
  // The runner got what was asked for, so no error may be shown.
  expect(toast()).toBeUndefined();
});

test('an import leads to its page at Strava', async () => {
  // Keeps the press from opening a real window; the simulated system still notes the call.
  jest.spyOn(window, 'open').mockReturnValue(null);
  const { id } = await open('Lunch loop with Kelvo ✅');
  await press(screen.getByRole('link', { name: 'View on Strava' }));
  // The app's id carries a prefix that the public address must not contain.
  expect(calls('system', 'open')).toEqual([[`https://www.strava.com/activities/${id.replace('strava-', '')}`]]);
});

test('only another shoe is sent', async () => {
  const { id } = await open('Rainy day');
  await press(screen.getByTestId('shoe-card'));
  // Confirms the shoe that was already chosen, which must not send anything.
  await press('Done');
  await press(screen.getByTestId('shoe-card'));
  await press(screen.getByRole('radio', { name: 'Other / None' }));
  await press('Done');
  // The whole list is compared, so a request from the first confirmation would show up here as
  // well. Taking the shoe off is sent as null.
  expect(server.sent('UpdateActivity')).toEqual([{ input: { id, shoe: null } }]);
  // Without a shoe, the row for adding one takes the place of the card.
  screen.getByRole('button', { name: 'Shoes' });
});

test('an unlinked run is offered for linking again, to workouts of its kind', async () => {
  const { client, id } = await open('Round the lake with the club');
  // One list of the run's own kind and one of another, to see that the unlinked run joins only the
  // first.
  const lists = (['RUN', 'STRENGTH'] as const).map((type) => ({
    query: GetAllUnlinkedActivitiesDocument,
    variables: { unlinked: true, activityType: [type] },
  }));
  // Both lists have to be in the cache before the unlinking, as the test reads them from there
  // later without asking the server.
  await act(() => Promise.all(lists.map((list) => client.query(list))));

  await choose('Unlink');
  expect(toast()).toBe('Successfully unlinked activity');
  // Partial data is accepted, since an entry put into the list by the app may lack some of the
  // fields that the query names.
  const holdsIt = lists.map((list) =>
    client
      .readQuery({ ...list, returnPartialData: true })
      ?.getAllActivities?.activities?.some((each) => each.id === id),
  );
  expect(holdsIt).toEqual([true, false]);
  await press('More actions');
  // Once unlinked, the page has no target to show and its menu nothing to unlink.
  expect(shown(['Edit', 'Unlink', 'Delete', 'Target'])).toEqual(['Edit', 'Delete']);
});

test.each(['Unlink', 'Delete'])('after "%s", the planned workout is open again', async (action) => {
  const { id, client } = await open('Round the lake with the club');
  // The id of the workout is read beforehand, because after either action the activity no longer
  // leads to it.
  const { data } = await client.query({ query: GetFullActivityDocument, variables: { id } });
  await choose(action);
  if (action === 'Delete') await press('Delete activity');
  await pass(300);
  // Exactly one update, for that workout alone, takes the tick off.
  expect(server.sent('UpdateWorkout')).toEqual([{ input: { id: data!.getActivity!.workoutId, completed: false } }]);
});

test('a run is unlinked from a one-off workout by a request of its own', async () => {
  const { client, id, world } = await open('Evening Run', { as: 'ana' });
  const { oneOffs } = await ask<{ oneOffs: { id: string }[] }>(
    world!,
    'ana',
    '{ oneOffs: getInstantWorkouts(input: {}) { ... on Day { id } } }',
  );
  const workoutId = oneOffs[0]!.id;
  // Links the run in the simulated world only, so the page needs the refetch that follows to know
  // of it.
  await ask(world!, 'ana', `mutation { linkInstantWorkout(input: { id: "${id}", workoutId: "${workoutId}" }) { id } }`);
  await act(() => client.refetch(['GetFullActivity']));
  await settle();
  // The type comes from the workout now, so the page neither suggests one nor asks for one.
  expect(shown(['Intervals', /Suggested|Add Run Type/])).toEqual(['Intervals']);

  await choose('Unlink');
  // The request for one-off workouts needs the workout's id as well, and the usual request must
  // not go out beside it.
  expect([server.sent('UnlinkInstantWorkout'), server.sent('UnlinkActivity')]).toEqual([
    [{ input: { id, workoutId } }],
    [],
  ]);
  // With the workout gone, the run's type is open again.
  screen.getByText(/Suggested|Add Run Type/);
  await press('More actions');
  expect(shown(['Unlink', 'Delete'])).toEqual(['Delete']);
});

test('a deletion that fails says so; one that works leaves without looking for the activity, and no copy to send again', async () => {
  const { id } = await open('Legs and core');
  // Puts a copy of the workout into the phone's storage, as if it had been recorded there. The
  // cast passes over the type of the stored record.
  act(() => setPhoneWorkoutToMkkvStorage(keptRun(id, 'Legs and core', 0) as never));
  server.on('DeleteActivity', { status: 500 });
  await choose('Delete');
  await press('Delete activity');
  await pass(300);
  // While the activity still exists on the server, its local copy has to stay.
  expect([toast(), getWorkoutIdsFromMmkvStorage()]).toEqual(['Error deleting activity', [id]]);

  server.answer = undefined;
  // Forgets the requests so far, so the counts below belong to the second attempt alone.
  server.requests.length = 0;
  await choose('Delete');
  await press('Delete activity');
  await pass(300);
  expect(server.sent('DeleteActivity')).toEqual([{ input: { id, deleteAllDuplicates: true } }]);
  // Another look for the activity after its deletion would make this two.
  expect(server.sent('GetFullActivity')).toHaveLength(1);
  // Page and copy go together; a copy left behind could be uploaded and bring the workout back.
  expect([openRoutes(), getWorkoutIdsFromMmkvStorage()]).toEqual([[], []]);
});

test('whoever deletes a run that phone and watch have recorded is told that both recordings go', async () => {
  await open('Park and back');
  await choose('Delete');
  screen.getByText(/^There are 2 recordings of this run/);
});

test('a recording that arrives while its run is being deleted does not go unasked', async () => {
  const { id, world } = await open('Rainy day');
  const { run } = await ask<{ run: { summary: { startTimestamp: number; totalTime: number; distance: number } } }>(
    world!,
    'varied',
    `{ run: getActivity(id: "${id}") { summary { startTimestamp totalTime distance } } }`,
  );
  await choose('Delete');
  const { startTimestamp, totalTime, distance } = run.summary;
  // The entry repeats the start, duration and distance of the run, so that both count as one and
  // the same.
  const entry = `type: RUN, startTime: ${startTimestamp}, duration: ${totalTime}, additionalRunInfo: { distance: ${distance} }`;
  // It arrives after the question was put and before it is answered, so the runner has not yet
  // been told of it.
  await ask(world!, 'varied', `mutation { createManualActivity(input: { ${entry} }) { id } }`);
  await press('Delete activity');
  await pass(300);
  // The first confirmation covered one recording only. Nothing may be deleted until the new
  // question is answered.
  expect(server.sent('DeleteActivity')).toEqual([]);
  screen.getByText(/^You entered this run, and it was recorded too/);
  await press('Delete everything');
  await waitFor(() => expect(openRoutes()).toEqual([]));
});

test('an entry that completed a broken recording is deleted alone, and the page shows the recording again', async () => {
  const { client, id, world } = await open('Park and back');
  const distance = () => screen.getByTestId('distance-metric').textContent;
  const recorded = distance();
  const { data } = await client.query({ query: GetFullActivityDocument, variables: { id } });
  const startTime = data!.getActivity!.summary!.startTimestamp;
  // 16 km at 340 seconds each make 5,440,000 ms. The entry starts with the recording but is
  // longer, so the page shows its distance after the refetch.
  const entry = `type: RUN, startTime: ${startTime}, duration: ${16 * 340_000}, additionalRunInfo: { distance: 16000 }`;
  await ask(world!, 'varied', `mutation { createManualActivity(input: { ${entry} }) { id } }`);
  await act(() => client.refetch(['GetFullActivity']));
  await settle();
  expect(distance()).toContain('16');

  await choose('Delete');
  // Removes only what was entered by hand, unlike the choice that deletes everything.
  await press('Delete your entry');
  await pass(300);
  // Compared with the text read at the start, which proves that the recording's own distance is
  // back.
  await waitFor(() => expect(distance()).toBe(recorded));
  expect(shown(['Splits', 'Elevation'])).toEqual(['Splits', 'Elevation']);
  await choose('Delete');
  // The recordings from phone and watch have both survived the deletion of the entry.
  screen.getByText(/^There are 2 recordings of this run/);
});

test('whoever has gone on while the activity was being deleted stays there, and finds it gone on the way back', async () => {
  await open('Legs and core');
  let answer!: () => void;
  // Holds the answer back until the test calls the stored function, which leaves time to move to
  // another page.
  server.on('DeleteActivity', () => new Promise((resolve) => (answer = () => resolve(undefined))));
  await choose('Delete');
  await press('Delete activity');
  act(() => navigationRef.navigate(ROUTE_SUPPORT_HOME));
  answer();
  await settle();
  await pass(300);
  // The late answer may close only the activity's own page, not the one the runner has gone to.
  expect(openRouteNames().at(-1)).toBe(ROUTE_SUPPORT_HOME);
  act(() => navigationRef.goBack());
  await settle();
  // Back on the page, the activity turns out to be gone, and the page closes by itself.
  expect(openRoutes()).toEqual([]);
});

describe('an unplanned run', () => {
  // The simulated server would take 600 seconds to classify the run, far longer than the 24 that a
  // test here waits, so a suggestion appears only if the test supplies it.
  const beingClassified = (): AppOptions => ({
    as: 'zoe',
    world: { config: { runTypeSeconds: 600 }, accounts: { zoe: { activityKinds: ['unclassified'] } } },
  });
  // Counts from the opening of the page.
  const polls = () => server.sent('GetActivityRunTypeClassification').length;

  test('gets its suggestion, and is asked about no more', async () => {
    await open('Run by the river', beingClassified());
    screen.getByText('Analyzing...');
    // From here on the server has a type to offer, and the next poll picks it up.
    server.on('GetActivityRunTypeClassification', { data: { getRunTypeClassification: 'HILLS' } });
    await pass(9000, 3000);
    screen.getByText('Hills • Suggested');
    // Polling ends with the suggestion; each further question would raise this number.
    expect(polls()).toBe(2);
  });

  test('is left to the runner when the server takes too long', async () => {
    simulatedDevice.clock.stop();
    await open('Run by the river', beingClassified());
    await pass(15_000, 3000);
    // After 15 seconds the page is still waiting; 9 more let it give up.
    screen.getByText('Analyzing...');
    await pass(9000, 3000);
    screen.getByText('Add Run Type');
    // The number of questions is limited, so a slow server does not keep the page asking for ever.
    expect(polls()).toBe(6);
  });

  test('keeps its suggestion until the server has taken the confirmation', async () => {
    await open('Park and back');
    server.on('UpdateActivityRunType', { status: 500 });
    await press(/Suggested/);
    await press('Confirm');
    expect(toast()).toBe('Something went wrong - please try again');

    server.answer = undefined;
    // Finding the suggestion again is a check in itself: had the failed request removed it, there
    // would be nothing to press.
    await press(/Suggested/);
    await press('Confirm');
    expect(screen.queryByText(/Suggested/)).toBeNull();
    // The empty object accepts the failed request in any form, but the length of the list still
    // has to be two.
    expect(server.sent('UpdateActivityRunType')).toMatchObject([{}, { input: { runType: 'EASY_RUN' } }]);
  });
});
