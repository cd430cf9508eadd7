import { act } from '@testing-library/react-native/pure';

import { treadmill as screens } from '../screens/treadmill.ts';
import { bleManager, treadmill } from './native/bleManager';
import { find, press, pressWhenEnabled, relaunch, until, whenQuiet } from './support/app';
import { run } from './support/run';
import { showScreen } from './support/screens';

const opCodes = () => bleManager.calls('write').map((call) => (call[3] as number[])[0]);

/** 12 km/h, and this many metres on the counter. */
async function report(metres: number) {
  await run(20);
  await act(async () => treadmill.notify('2acd', [0x04, 0x00, 0xb0, 0x04, metres % 256, metres >> 8, 0]));
}

test('a driven run is measured, goes on after a kill, and ends at the safety key with STOP alone', async () => {
  await showScreen(screens.driven);
  expect(opCodes()).toEqual([0x07, 0x02, 0x03]);
  await report(0);
  await report(250);
  await find({ text: '0.25' });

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
