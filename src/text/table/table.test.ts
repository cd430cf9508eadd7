import { simulatedDevice } from '@/platform/simulator';
import type * as Text from '@/text';
import { strings } from '@/text';

const { recordFeedback, community, notificationCentre, whenRaceDay, yourPlanIsReady } = strings;
const { suggestionDescription, flatDescription } = strings.createRace.terrainModal;

/** The words of a long sentence that depend on its values. */
const part = (text: string, words: RegExp) => text.match(words)?.join(', ');

/** Runs with the language given from the start, as after a restart of the app. */
function startedIn(language: string): typeof Text.strings {
  simulatedDevice.locale.set({ tags: [language] });
  let table: typeof Text.strings | undefined;
  jest.isolateModules(() => {
    table = (require('@/text') as typeof Text).strings;
  });
  return table!;
}

test.each([
  [strings.videoScreen.shareLink('a&list=b #c'), 'https://www.youtube.com/watch?v=a%26list%3Db%20%23c'],
  // Counts and their endings
  [strings.common.weeksDistance(1, 21.1), '1 week • Half-Marathon'],
  [strings.common.weeksDistance(16, 0), '16 weeks'],
  [strings.common.weeksDistance(null, 21.1), 'Half-Marathon'],
  [strings.common.planWeeksDistance(12, 42.2, 'MILES'), '12 weeks • 26.22mi'],
  [part(whenRaceDay.errors.raceDateShorterThanPlanLong(16, 1, 4), /\d+ weeks? (away|of)/g), '1 week away, 4 weeks of'],
  [part(whenRaceDay.errors.planLengthOutOfRange(6, 26, 30, true), /start|Why not/g), 'start, Why not'],
  [part(whenRaceDay.errors.planLengthOutOfRange(6, 26, 4), /end|Why not/g), 'end'],
  [community.postPreview.likesButton(1500), '1.5K likes'],
  [community.exploreSpacesScreen.spacesRow.members(0, false), 'Start this space'],
  [community.exploreSpacesScreen.spacesRow.members(1), '1 Kelvo'],
  [community.exploreSpacesScreen.spacesRow.members('1M+'), '1M+ Kelvos'],

  // Missing values take their separators with them
  [part(strings.congratulations.subtitle(''), /^.*?!/), 'You did it!'],
  [part(strings.congratulations.subtitle('Ana'), /^.*?!/), 'Ana, you did it!'],
  [strings.trainIntroCoachScreen.title(undefined, undefined), 'Welcome to your plan'],
  [strings.trainPlanOverviewScreen.distanceProgress(0, 412.5, 'km'), '412.5 km'],
  [strings.shareWorkoutScreen.planNameSummary(undefined, 2, 10), '(Week 2/10)'],
  [
    strings.createManualActivity.activityDetailsScreen.lapsError(true, true),
    'Total distance and time differs from lap totals',
  ],
  [strings.workoutSchedule.subtitle(false, '5km', '30m'), '  ·  30m'],
  [strings.workoutSchedule.subtitle(true, '42.2km', ''), '  ·  42.2km'],

  // Spoken cues
  [recordFeedback.speakHoursMinsSecs(1, 1, 0), '1 hour 1 minute'],
  [recordFeedback.speakHoursMinsSecs(0, 0, 0), ''],
  [recordFeedback.speakBaseLapKM(true, 1.5), '1.5 kilometers into lap'],
  [recordFeedback.speakPreviousSplitMile(1), 'Previous mile in'],
  [recordFeedback.speakPreviousSplitMile(0.5), 'Previous 0.5 miles in'],
  [recordFeedback.speakStepComplete(3, ''), 'Lap 3 complete'],

  // Units
  [
    flatDescription(false, 'MILES', 26),
    'A run is described as flat if it has less than 26 feet of elevation per mile.',
  ],
  [part(suggestionDescription('KILOMETERS', 10, 'ROLLING'), /\d+m.*m /g), '50m to 100m '],
  [part(suggestionDescription('MILES', 10, 'FLAT'), /less.*ft/g), 'less than 260ft'],
  [strings.whatDistanceGoal.customDistanceInfo(5, 42.195, 'KILOMETERS'), '5km - 42.2km'],
  [part(strings.whatTerrainGoal.options('KILOMETERS', false).moderateInfo, /\d+m.km/g), '7m/km, 20m/km'],

  // Articles
  [part(strings.whatPlanEndDay.subtitle('ultra'), /an? \w+ race/), 'an ultra race'],
  [part(strings.whatPlanEndDay.subtitle('8k'), /an? \w+ race/), 'an 8k race'],
  [part(strings.whatPlanEndDay.subtitle('16k'), /an? \w+ race/), 'a 16k race'],

  // Names
  [strings.trainDayDetailScreen.runTypeIntroButton('WALK_RUN'), 'Introduction to Walk-Runs'],
  [strings.trainDayDetailScreen.runTypeIntroButton('TIME_TRIAL'), 'Introduction to Time Trial'],
  [strings.activityTitle('STRENGTH', 'TEMPO'), 'Strength'],
  [strings.activityTitle('RUN'), 'Run'],
  [strings.recordTreadmillActivity.connect({ name: 'Tread Mill X', id: 'AA:BB:CC:12' }), 'TreadMill X-C:12 connected'],
  [strings.recordTreadmillActivity.connect({ name: 'X1', id: 'AA:BB' }), 'UNKNOWN connected'],
  [notificationCentre.communityReactionNotification(['Ann'], 'liked', 'post'), '**Ann** liked your post'],
  [
    notificationCentre.communityReactionNotification(['Ann', 'Bo'], 'liked', 'post'),
    '**Ann** and **Bo** liked your post',
  ],
  [
    notificationCentre.communityReactionNotification(['Ann', 'Bo', 'Cy'], 'liked', 'post'),
    '**Ann, Bo** and 1 others liked your post',
  ],
  [notificationCentre.communityReplyNotification.post('سارة'), '**\u200eسارة** commented on your post'],
])('%p', (text, expected) => {
  expect(text).toBe(expected);
});

test('a plan’s summary keeps its order and closes the gaps of missing answers', () => {
  simulatedDevice.locale.set({ tags: ['en-GB'] });
  const start = '2026-03-02T00:00:00.000Z';
  expect(yourPlanIsReady.bullets('5km', '25:00', ['MONDAY', 'THURSDAY'], null, start, '', 'BALANCED')).toEqual([
    'Your estimated current 5km time is 25:00',
    'You are available to run on Mon, Thu',
    'Your plan starts on Mon, 2 Mar 2026',
    'You have selected the Balanced training mode. This will limit how much mileage you do each week, still getting you to your goal.',
  ]);
  expect(yourPlanIsReady.advancedBullets(0, 12, 'MILES')).toEqual(['Your current longest run is 12mi']);
  expect(yourPlanIsReady.copiedPlanV2Bullets(start, null, 'BALANCED')).toEqual([
    'Plan starts on Mon, 2 Mar 2026',
    'Selected the Balanced training mode',
  ]);
  expect(yourPlanIsReady.advancedBullets(30, 12, null)).toEqual([]);
});

test('New Year’s wishes are for the year that begins', () => {
  simulatedDevice.clock!.set(new Date(2031, 0, 1, 8));
  expect(strings.specialDayModal.NEW_YEARS_DAY.title).toContain('a great 2031');
});

test('dates of birth are asked for in the order of the runner’s country', () => {
  expect(startedIn('en-US').dateOfBirth.placeholder).toBe('DATE (MM/DD/YYYY)');
  expect(startedIn('en-GB').dateOfBirth.placeholder).toBe('DATE (DD/MM/YYYY)');
});
