import { fireEvent, screen } from '@testing-library/react';

import type { OnboardingParamsV1 } from '@/running/questions/answers';
import { asDay } from '@/services/calendarDay';
import { ROUTE_WHAT_UOM, ROUTE_WHEN_RACE_DAY } from '@/services/routes';
import { openRoutes, press, renderScreen, settle } from '@/testing';
import { choose, goOn, isBlocked, ON_WEDNESDAY, pickDay } from '@/testing/questions';

import { WhenRaceDayScreen } from './WhenRaceDayScreen';

const plan = { planLength: 16, raceDistName: 'Marathon' };
const race = { raceId: 'race', raceName: 'The Great Northern Lakeside Marathon', raceDate: asDay('2025-09-07') };

const show = (answers?: OnboardingParamsV1) =>
  renderScreen(ROUTE_WHEN_RACE_DAY, WhenRaceDayScreen, {
    as: 'new',
    world: ON_WEDNESDAY,
    params: { ...plan, ...answers },
  });
const typeName = (value: string) => fireEvent.change(screen.getByPlaceholderText(/race name/), { target: { value } });

test('an untouched step ends the plan on the Saturday of its last week', async () => {
  await show();
  typeName('x'.repeat(31));
  expect(isBlocked()).toBe(true);
  typeName('city marathon');
  const params = { ...plan, raceDay: 'SATURDAY', raceDate: '2025-08-30', raceName: 'City marathon' };
  expect(await goOn()).toEqual({ name: ROUTE_WHAT_UOM, params });
});

test('a race that was chosen before stands as it is, with its own weekday', async () => {
  await show(race);
  expect((await goOn())?.params).toEqual({ ...plan, ...race, raceDay: 'SUNDAY' });
});

test.each([
  ['2025-09-05', /only support Saturday or Sunday/, true],
  ['2025-09-27', /there are 4 weeks between now and the start/, false],
  ['2025-08-09', /is 13 weeks away and your plan is 16 weeks long, you will need to miss 3 weeks/, false],
  ['2025-08-24', /you will need to miss 1 week of/, false],
])('a race on %s says %s', async (day, message, blocks) => {
  await show();
  pickDay(day);
  await settle();
  screen.getByText(message);
  expect(isBlocked()).toBe(blocks);
});

test('"No" needs a day, and leaves the race behind with all that was wrong about it', async () => {
  await show({ ...race, raceDate: asDay('2025-09-05') });
  typeName('x'.repeat(31));
  await press(screen.getByText('No'));
  expect(isBlocked()).toBe(true);
  await choose('sunday');
  expect((await goOn())?.params).toEqual({ ...plan, raceDay: 'SUNDAY' });
});

test('skipping gives a Saturday, whatever was entered', async () => {
  await show(race);
  await choose('skip-button');
  expect(openRoutes().at(-1)?.params).toEqual({ ...plan, raceDay: 'SATURDAY' });
});
