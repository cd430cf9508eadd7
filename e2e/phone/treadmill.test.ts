import { act } from '@testing-library/react-native/pure';

import { treadmill as screens } from '../screens/treadmill.ts';
import { bleManager, treadmill } from './native/bleManager';
import { find, press, pressWhenEnabled, relaunch, until, whenQuiet } from './support/app';
import { run } from './support/run';
import { showScreen } from './support/screens';

const opCodes = () => bleManager.calls('write').map((call) => (call[3] as number[])[0]);

test('a driven run is measured, goes on after a kill, and ends at the safety key with STOP alone', async () => {
  await showScreen(screens.driven);
  // The speed comes in stages.
  expect([...new Set(opCodes())]).toEqual([0x07, 0x02, 0x03]);
  const distance = await find({ testID: 'distance-metric-text' });
  const shown = () => Number(distance.children.join(''));
  const kmBefore = shown();
  await run(200);
  await until(() => expect(shown() - kmBefore).toBeCloseTo(0.2, 1));

  await relaunch();
  await press({ text: /^BeltOne-/ });
  await pressWhenEnabled({ testID: 'confirm-button' });
  await find({ button: 'Increase incline' });
  await whenQuiet();

  const before = opCodes().length;
  await act(async () => treadmill.notify('2ada', [0x03]));
  await press({ button: 'End Workout' });
  await find({ testID: 'save-button' });
  await until(() => expect(opCodes().slice(before)).toEqual([0x08]));
  await whenQuiet();
});
