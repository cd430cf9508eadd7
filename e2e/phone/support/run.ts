import { act } from '@testing-library/react-native/pure';

import { treadmill } from '../native/bleManager';
import { moveTo } from '../native/expoLocation';
import { whenQuiet } from './app';
import { setClock } from './engine';
import { whenErased } from './nativeHalf';

const SPEED = 10 / 3;
const METRES_PER_FIX = 20;
const METRES_PER_DEGREE = 111_195;

let covered = 0;
whenErased(() => (covered = 0));

/** The runner covers this way northwards at 5:00 a kilometre; the phone's clock jumps along. */
export async function run(metres: number): Promise<void> {
  // Answers that are on their way would come too late afterwards.
  await whenQuiet();
  for (const end = covered + metres; covered < end;) {
    covered += METRES_PER_FIX;
    setClock(Date.now() + (1000 * METRES_PER_FIX) / SPEED);
    await moveTo({ latitude: 51.5 + covered / METRES_PER_DEGREE, longitude: -0.15, speed: SPEED });
    // A connected treadmill that counted nothing would be given up after half a minute.
    await act(async () => treadmill.report(covered));
  }
}
