import { fireEvent, within } from '@testing-library/react-native/pure';
import type { TestInstance } from 'test-renderer';

import { calendar } from '../screens/calendar.ts';
import { ask, press, screen, until, whenQuiet } from './support/app';
import { grab } from './support/gestures';
import { showScreen } from './support/screens';

const DAY_HEIGHT = 66;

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

  const interrupted = await grab(await cardOn('Tuesday', 'Intervals'));
  await interrupted.moveDown(DAY_HEIGHT);
  await interrupted.cancel();

  const finger = await grab(await cardOn('Tuesday', 'Intervals'));
  await finger.moveDown(2 * DAY_HEIGHT);
  await finger.lift();
  await cardOn('Thursday', 'Intervals');

  // The first drag has let go of the screen.
  const next = await grab(await cardOn('Tuesday', 'Tempo'));
  await next.moveDown(DAY_HEIGHT);
  await next.lift();
  await cardOn('Wednesday', 'Tempo');

  await press({ button: 'Save' });
  await whenQuiet();
  type Answer = { order: { plan: { weeks: { days: object[] }[] } } };
  const query = '{ order: getActiveOrderV2 { plan { weeks { days { ... on Day { runTitle day } } } } } }';
  expect((await ask<Answer>(world, 'ana', query)).order.plan.weeks[2]!.days).toEqual(
    expect.arrayContaining([
      { runTitle: 'Intervals', day: 'THURSDAY' },
      { runTitle: 'Tempo', day: 'WEDNESDAY' },
    ]),
  );
});

/** Fires the action at the view around the text that offers it. */
async function act(text: TestInstance, actionName: string) {
  let view: TestInstance | null = text;
  while (view && !view.props.accessibilityActions) view = view.parent;
  expect(view!.props.accessibilityActions).toContainEqual(expect.objectContaining({ name: actionName }));
  await fireEvent(view!, 'accessibilityAction', { nativeEvent: { actionName } });
}

test('a screen reader moves workouts by a day, in both editors', async () => {
  await showScreen({ ...calendar.weeks, world: { now: '2026-06-10T10:00:00Z' } });
  await act(await cardOn('Tuesday', 'Intervals'), 'nextDay');
  await act(await cardOn('Wednesday', 'Intervals'), 'previousDay');
  await cardOn('Tuesday', 'Intervals');

  await showScreen(calendar.list);
  const intervals = (day: string) => until(() => screen.getByLabelText(`${day}, Intervals • 7.5km`));
  await act(await intervals('Tuesday'), 'nextDay');
  await intervals('Wednesday');
});
