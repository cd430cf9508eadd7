import { act, fireEvent, screen } from '@testing-library/react';

import { GetWelcomeToClubDocument } from '@/api';
import { simulatedDevice } from '@/platform/simulator';
import { asDay } from '@/services/calendarDay';
import {
  ROUTE_CREATE_RACE,
  ROUTE_FIND_YOUR_RACE,
  ROUTE_RACE_OVERVIEW,
  ROUTE_REPORT_RACE_PROBLEM,
  ROUTE_TRAIN_RACE_PROBLEM,
} from '@/services/routes';
import { AF_RACE_REFER_PLAN_ID, getStringFromMkkvStorage, setStringToMkkvStorage } from '@/services/store';
import { openRouteNames, openRoutes, press, renderScreen, server, settle, toast } from '@/testing';

import { ask, tell } from '../../../../e2e/support/world.ts';
import { CreateRaceScreen } from './CreateRaceScreen';
import { FindYourRaceScreen } from './FindYourRaceScreen';
import { generateRaceDateLabel } from './labels';
import { emptyRaceForm, isComplete, type RaceForm, readRaceForm } from './raceForm';
import { RaceOverviewScreen } from './RaceOverviewScreen';
import { ReportRaceProblemScreen } from './ReportRaceProblemScreen';
import { goalOfRace } from './stepAfterRace';

/** A Wednesday. */
const world = { now: '2027-03-10T12:00:00Z' };

async function type(field: HTMLElement, value: string) {
  fireEvent.change(field, { target: { value } });
  await settle();
}

const next = () => openRoutes().at(-1);
const showRaces = (raceIds: string | string[], as = 'new') =>
  renderScreen(ROUTE_RACE_OVERVIEW, RaceOverviewScreen, { as, world, params: { raceIds } });

test('a keyword is found letter by letter, also when it was typed before the index came', async () => {
  let arrive!: () => void;
  const arrival = new Promise<undefined>((resolve) => (arrive = () => resolve(undefined)));
  server.on('GetRaceIndexConfig', () => arrival);
  await renderScreen(ROUTE_FIND_YOUR_RACE, FindYourRaceScreen, { as: 'new', world, params: { countryCode: 'US' } });
  const field = screen.getByTestId('search-input');
  await type(field, 'n');
  screen.getByText('Popular Races in the United States');
  expect(screen.queryByText('Popular')).toBeNull();
  await type(field, 'ny');
  await type(field, 'nyc');
  expect(screen.queryByTestId('race-card-0')).toBeNull();

  arrive();
  await settle();
  expect(screen.getByTestId('race-card-0').textContent).toMatch(/Five Boroughs Half.*Popular/);
  await type(field, 'zzz');
  await press(/Don't see your race/);
  expect(next()).toEqual({ name: 'CreateRace', params: { searchString: 'zzz' } });
});

test('who comes without a signal finds races as soon as it is back', async () => {
  simulatedDevice.network.set({ state: 'offline' });
  await renderScreen(ROUTE_FIND_YOUR_RACE, FindYourRaceScreen, { as: 'new', world, params: { countryCode: 'GB' } });
  expect(screen.queryByTestId('race-card-0')).toBeNull();
  act(() => simulatedDevice.network.set({ state: 'online' }));
  await settle();
  screen.getByTestId('race-card-0');
  await type(screen.getByTestId('search-input'), 'nyc');
  expect(screen.getByTestId('race-card-0').textContent).toMatch(/Five Boroughs/);
});

test.each([
  ['', ['race-card-0', 'race-card-1', 'race-card-2']],
  ['marathon', ['race-card-0', 'race-card-1', 'no-race-card']],
  ['zzz', ['no-race-card']],
])('"%s" lists %j first', async (text, cards) => {
  await renderScreen(ROUTE_FIND_YOUR_RACE, FindYourRaceScreen, { as: 'new', world, params: { countryCode: 'GB' } });
  await type(screen.getByTestId('search-input'), text);
  const listed = screen.getAllByRole('button').flatMap(({ dataset }) => dataset.testid?.match(/.*race-card.*/) ?? []);
  expect(listed.slice(0, 3)).toEqual(cards);
});

test.each([
  ['bath-park-dash_3km', 'AbilityOnboarding', { distanceGoal: 3, terrain: 'Flat', engineVersion: 9 }],
  ['bath-forest-trail_12.5km', 'AbilityOnboarding', { distanceGoal: 12.5, raceDate: '2028-05-21' }],
  [
    'bath-skyline-ultra_100km',
    'WhatsYourRunningAbility',
    { goal: 'ULTRA', raceName: 'Bath Skyline Ultra 100km', raceKm: 100 },
  ],
])('%s leads to %s', async (race, name, params) => {
  const raceId = `race_${race}_2028`;
  await showRaces(raceId);
  await press('Select Race');
  expect(next()).toMatchObject({ name, params: { raceId, ...params } });
});

test.each([
  ['new', 'PlanTestimonialOnboarding'],
  ['ana', 'AbilityOnboarding'],
])('with the testimonial on, %s goes to %s', async (as, name) => {
  simulatedDevice.flags.set({ layers: { onboarding: { showTestimonial: true } } });
  await showRaces('race_bath-park-dash_5km_2028', as);
  await press('Select Race');
  expect(next()?.name).toBe(name);
});

test('of two races with one label the second can be chosen', async () => {
  const raceIds = ['race_bath-park-dash_5km_2028', 'race_york-park-dash_5km_2028'];
  await showRaces(raceIds);
  await press(screen.getAllByRole('radio', { name: '5km' })[1]!);
  await press('Select Race');
  expect(next()?.params).toMatchObject({ raceId: raceIds[1] });
});

test('a race that is over leads to another goal', async () => {
  await showRaces('race_bath-park-dash_5km_2027');
  expect(screen.queryByText('Select Race')).toBeNull();
  await press('Create your own plan');
  expect(next()?.name).toBe('WhatsYourGoal');
});

test('a race that couldn’t be loaded can be asked for again', async () => {
  server.on('GetRaces', { status: 500 });
  await showRaces('race_bath-park-dash_5km_2028');
  server.answer = undefined;
  await press('Refresh');
  screen.getByText('Bath Park Dash 5km');
});

test.each(['Go back', 'Select Race'])(
  'after "%s" neither link nor partner leads to the race, even if the server can’t be told',
  async (way) => {
    const { client } = await showRaces('race_bath-park-dash_5km_2028', 'partner');
    const partnerRace = async () =>
      (await client.query({ query: GetWelcomeToClubDocument })).data?.userProfile?.partnerCodeRaceAttribution;
    expect(await partnerRace()).toBeTruthy();
    setStringToMkkvStorage(AF_RACE_REFER_PLAN_ID, 'race');
    server.on('ClearPartnerRaceAttribution', { status: 500 });
    await press(way);
    expect(server.sent('ClearPartnerRaceAttribution')).toHaveLength(1);
    expect(await partnerRace()).toBeNull();
    expect(getStringFromMkkvStorage(AF_RACE_REFER_PLAN_ID)).toBeUndefined();
  },
);

const form = (fields: Partial<RaceForm>): RaceForm => ({
  ...emptyRaceForm(asDay('2027-03-08')),
  name: 'Village Run',
  city: 'York',
  country: 'United Kingdom',
  ...fields,
});
const custom = (customDistance: string, fields: Partial<RaceForm> = {}) =>
  form({ distance: 'Custom', customDistance, ...fields });

test.each([
  [form({ customDistance: '60' }), true, { date: '2027-03-15', distance: '5km', distanceValue: 5000, country: 'GB' }],
  [custom('5', { customRaceDistanceUnit: 'MILES' }), true, { distance: '5.0mi', distanceValue: 8047 }],
  [custom('12,5'), true, { distance: '12.5km', distanceValue: 12500 }],
  [custom('3'), false, { date: '2027-03-15' }],
  [custom('60', { date: asDay('2027-06-05') }), false, { date: '2027-06-05' }],
  [custom('60', { date: asDay('2027-06-06') }), false, { date: '2027-06-06' }],
])('own race %#', (filled, usesV2, input) => {
  expect(readRaceForm(filled, true)).toMatchObject({ input, goal: { usesV2 } });
});

test('a race’s day is that of its own place, also for an evening race', () => {
  const race = { id: 'race', name: 'Night Run', distance: '10km', distanceValue: 10_000, elevationProfile: null };
  const date = '2027-05-02T21:00:00';
  expect(goalOfRace({ ...race, date }, true).answers.raceDate).toBe('2027-05-02');
  expect(generateRaceDateLabel(date)).toMatch(/2 May|May 2/);
});

test.each([custom(''), custom('0'), custom('-5'), custom('far'), form({ name: ' ' }), form({ country: '' })])(
  'incomplete race %#',
  (filled) => expect(isComplete(filled)).toBe(false),
);

test.each([
  ['a failure', false],
  ['a lost answer', true],
])('after %s a race stays in the form, and is created once', async (_, after) => {
  const app = await renderScreen(ROUTE_CREATE_RACE, CreateRaceScreen, {
    as: 'new',
    world,
    params: { searchString: 'vill' },
  });
  await type(screen.getByPlaceholderText("What's the name of your race?"), 'Village Run');
  await type(screen.getByPlaceholderText('What city is the race in?'), 'Tirana');
  await press(/^Country/);
  await press(await screen.findByText('Albania'));
  fireEvent.change(document.querySelector('input[type=date]')!, { target: { value: '2027-05-16' } });
  await tell(app.world!, 'faults', { operation: 'CreateRace', after, times: 1, status: 504 });
  await press(screen.getByTestId('create-race-button'));
  expect(toast()).toBe('Something went wrong, please try again');
  await press(screen.getByTestId('create-race-button'));
  expect(server.sent('CreateRace').at(-1)).toMatchObject({
    input: { country: 'AL', city: 'Tirana', date: '2027-05-16', searchString: 'vill' },
  });
  expect(next()).toMatchObject({
    name: 'AbilityOnboarding',
    params: { raceId: expect.stringMatching(/^created/), raceDate: '2027-05-16', distanceGoal: 5 },
  });
  const races = JSON.stringify(await ask(app.world!, 'new', '{ getRaceIndexConfig { content } }'));
  expect(races.match(/Village Run/g)).toHaveLength(1);
});

test.each([
  [ROUTE_REPORT_RACE_PROBLEM, ['CreateRace']],
  [ROUTE_TRAIN_RACE_PROBLEM, []],
] as const)('a report on %s outlives a failure, then leaves %j open', async (route, open) => {
  await renderScreen(route, ReportRaceProblemScreen, {
    params: { race: { name: 'Run', date: '2027-05-02', distance: '5km' } },
  });
  await type(screen.getByRole('textbox'), 'Wrong day');
  server.on('SubmitRaceFeedback', { status: 500 });
  await press('Submit');
  await press('OK');
  server.answer = undefined;
  await press(screen.getByText('Submit'));
  expect(server.sent('SubmitRaceFeedback').at(-1)).toEqual({
    input: { problem: 'Wrong day', raceName: 'Run (2027-05-02)', distance: '5km' },
  });
  expect(openRouteNames()).toEqual(open);
});
