import { act } from '@testing-library/react-native/pure';
import { Platform } from 'react-native';

import type { ScreenEntry } from '../../screens/entry.ts';
import { screens } from '../../screens/index.ts';
import { prepareScreen } from '../../screens/prepare.ts';
import { treadmill } from '../native/bleManager';
import { ADDRESS, find, hold, launch, pressWhenEnabled, type, whenQuiet, type World } from './app';
import { overlook } from './complaints';
import { run } from './run';

/** Starts the app on a new phone, in a world of its own, and brings it to an entry of the table of screens. */
export async function showScreen(entry: ScreenEntry): Promise<World> {
  const { world, address } = await prepareScreen(ADDRESS, entry);
  // The app is right to log what the backend spoils.
  if (entry.faults) overlook(/^The app logged/);
  await launch(world, entry);
  await require('@/app/openScreen').openScreen(address);
  for (const step of entry.steps ?? []) {
    if ('press' in step) await pressWhenEnabled(step.press);
    else if ('hold' in step) await hold(step.hold);
    else if ('runMetres' in step) await run(step.runMetres);
    else if ('treadmill' in step) await act(async () => TREADMILL_TROUBLE[step.treadmill]());
    else if ('type' in step) await type(step.type, step.into);
    else await find(step.waitFor);
  }
  await find(entry.shows);
  await whenQuiet();
  return world;
}

const TREADMILL_TROUBLE = { safetyKey: () => treadmill.notify('2ada', [0x03]), loseLink: treadmill.loseLink };

const SHARES = 4;

/**
 * The table is dealt out among the files of ../screens: Jest gives each file one core, and frees the memory of all the
 * apps that it has started only with its process.
 */
export function testScreens(share: number): void {
  const ofSystem = screens.filter(({ platform = Platform.OS }) => platform === Platform.OS);
  for (const entry of ofSystem.filter((_, place) => place % SHARES === share)) {
    test(entry.name, async () => void (await showScreen(entry)));
  }
}
