import { act, fireEvent, within } from '@testing-library/react-native/pure';
import { Platform } from 'react-native';

import { calendar } from '../screens/calendar.ts';
import type { ScreenEntry } from '../screens/entry.ts';
import { linking } from './native/reactNative';
import { ask, press, screen, until, whenQuiet } from './support/app';
import { grab, pressBackKey } from './support/gestures';
import { showScreen } from './support/screens';

const DAY_HEIGHT = 66;
const [INTERVALS, TEMPO] = ['4 × 600m', 'Strong 3.5km'];

/** The current week is the third. */
const cardOn = (day: string, title: string) =>
  until(() => {
    const card = within(screen.getAllByLabelText(day)[2]!).queryByText(title);
    if (!card) throw new Error(`${title} isn't on ${day}`);
    return card;
  });

test('a cancelled drag moves nothing; a drop swaps two runs, which are then saved', async () => {
  const world = await showScreen({ ...calendar.weeks, world: { now: '2026-06-10T10:00:00Z' } });
  // As a phone does once the weeks are laid out.
  const [list] = screen.container.queryAll(({ props }) => props.contentOffset?.y > 0);
  list!.props.onContentSizeChange(360, 2900);
  const [weeks] = list!.queryAll(({ props }) => props.collapsable === false && !!props.onLayout);
  weeks!.props.onLayout({ nativeEvent: { layout: { y: 54 } } });

  const interrupted = await grab(await cardOn('Tuesday', INTERVALS));
  await interrupted.moveDown(DAY_HEIGHT);
  await interrupted.cancel();

  const finger = await grab(await cardOn('Tuesday', INTERVALS));
  await finger.moveDown(2 * DAY_HEIGHT);
  await finger.lift();
  await cardOn('Thursday', INTERVALS);

  // The first drag has let go of the screen.
  const next = await grab(await cardOn('Tuesday', TEMPO));
  await next.moveDown(DAY_HEIGHT);
  await next.lift();
  await cardOn('Wednesday', TEMPO);

  await press({ button: 'Save' });
  await whenQuiet();
  type Answer = { order: { plan: { weeks: { days: object[] }[] } } };
  const query = '{ order: getActiveOrderV2 { plan { weeks { days { ... on Day { runTitle day } } } } } }';
  expect((await ask<Answer>(world, 'ana', query)).order.plan.weeks[2]!.days).toEqual(
    expect.arrayContaining([
      { runTitle: INTERVALS, day: 'THURSDAY' },
      { runTitle: TEMPO, day: 'WEDNESDAY' },
    ]),
  );
});

/** Chooses the day from the action that the reader has at this card. */
async function moveByReader(card: string | RegExp, day: string | RegExp) {
  const view = await until(() => screen.getByRole('button', { name: card }));
  const labels = view.props.accessibilityActions.map(({ label }: { label?: string }) => label);
  // iOS reads every name out, and one without a label as it is in the code.
  expect(labels).toEqual(Platform.OS === 'ios' ? ['Move to another day'] : [undefined, 'Move to another day']);
  await fireEvent(view, 'accessibilityAction', { nativeEvent: { actionName: 'move' } });
  await press({ button: day });
}

test.each<[string, ScreenEntry, from: RegExp, to: RegExp, newCards: number]>([
  ['calendar', calendar.weeks, /^Tuesday, Jun 9, 4 × 600m/, /^Sunday, Jun 14 \(swap\)$/, 1],
  ['list', calendar.list, /^Tuesday, 4 × 600m/, /^Sunday \(swap\)$/, 0],
])('in the %s, a screen reader moves a run like one drag, and stays with it', async (_, entry, from, to, newCards) => {
  await showScreen({ ...entry, world: { now: '2026-06-10T10:00:00Z' } });
  await moveByReader(from, to);
  const { announceForAccessibilityWithOptions: announce, sendAccessibilityEvent } =
    require('react-native').AccessibilityInfo;
  await until(() =>
    expect(announce).toHaveBeenCalledWith(expect.stringMatching(/^4 × 600m moved to Sunday/), { queue: true }),
  );
  for (const name of [/^Sunday.* 4 × 600m/, /^Tuesday.* Endurance Run/, /^Thursday.* Strong 3.5km/]) {
    await until(() => expect(screen.queryAllByRole('button', { name })).not.toEqual([]));
  }
  await until(() => expect(sendAccessibilityEvent).toHaveBeenCalledTimes(newCards));
});

/** What the system reports of a swipe that it has held back. */
async function swipeBack() {
  const guarded = await until(() => {
    const [view] = screen.container.queryAll(({ props }) => props.preventNativeDismiss).reverse();
    if (!view) throw new Error('A swipe closes the screen');
    return view;
  });
  await fireEvent(guarded, 'nativeDismissCancelled', { nativeEvent: { dismissCount: 1 } });
}
const follow = (path: string) => act(async () => linking.emit('url', { url: `com.mosswing.dev://app/${path}` }));

test.each<[string, ScreenEntry, tab: string, links: string[]]>([
  ['calendar', calendar.weeks, 'today-tab', []],
  ['week', calendar.week, 'train-tab', ['planOverview']],
  ['list', calendar.list, 'train-tab', ['planOverview']],
])('no way out of the %s loses unsaved moves without a question', async (_, entry, tab, links) => {
  await showScreen({ ...entry, world: { now: '2026-06-10T10:00:00Z' } });
  await moveByReader(/^Tuesday.*4 × 600m/, /^Sunday.*\(swap\)$/);
  const moved = () => screen.queryAllByRole('button', { name: /^Sunday.* 4 × 600m/ }).length;
  await until(() => expect(moved()).toBe(1));

  const waysOut = [
    () => press({ button: 'Go back' }),
    Platform.OS === 'ios' ? swipeBack : pressBackKey,
    ...links.map((path) => () => follow(path)),
    () => press({ testID: tab }),
  ];
  for (const leave of waysOut) {
    await leave();
    await press({ button: 'No, take me back' });
    await whenQuiet();
    expect(moved()).toBe(1);
  }
  await press({ testID: tab });
  await press({ button: 'Yes' });
  await until(() => expect(moved()).toBe(0));
});

test.each<[string, ScreenEntry['flags'], isOver: boolean]>([
  ['a link that closes them from another tab asks', {}, false],
  ['under the screen of a link, the tab that closes them asks', { today_screen: false }, true],
])('unsaved moves: %s', async (_, flags, isOver) => {
  await showScreen({ ...calendar.week, flags, world: { now: '2026-06-10T10:00:00Z' } });
  await moveByReader(/^Tuesday.*4 × 600m/, /^Sunday.*\(swap\)$/);
  const moved = () => screen.queryAllByRole('button', { name: /^Sunday.* 4 × 600m/ }).length;
  await until(() => expect(moved()).toBe(1));

  for (const answer of ['No, take me back', 'Yes']) {
    await press({ testID: 'activities-tab' });
    await follow('planOverview');
    if (isOver) {
      await whenQuiet();
      expect(screen.queryByText('Wait a sec!')).toBeNull();
      await press({ testID: 'train-tab' });
    }
    await press({ button: answer });
    await whenQuiet();
    await until(() => expect(moved()).toBe(answer === 'Yes' ? 0 : 1));
  }
});

test('moves that are saved while a link’s screen is in front are not asked about', async () => {
  const faults = [{ operation: 'UpdateWorkoutDays', delay: 1000 }];
  await showScreen({ ...calendar.week, faults, world: { now: '2026-06-10T10:00:00Z' } });
  await moveByReader(/^Tuesday.*4 × 600m/, /^Sunday.*\(swap\)$/);
  await press({ button: 'Save' });
  await follow('profile');
  await whenQuiet();
  await follow('planOverview');
  await whenQuiet();
  expect(screen.queryByText('Wait a sec!')).toBeNull();
  expect(screen.queryAllByRole('button', { name: 'Save' })).toEqual([]);
});
