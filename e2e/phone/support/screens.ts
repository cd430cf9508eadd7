import { act } from '@testing-library/react-native/pure';
import { Platform } from 'react-native';

import type { ScreenEntry } from '../../screens/entry.ts';
import { screens } from '../../screens/index.ts';
import { prepareScreen } from '../../screens/prepare.ts';
import { shareStarts } from '../../screens/starts.ts';
import { treadmill } from '../native/bleManager';
import { ADDRESS, endTest, find, hold, launch, leaveOpen, pressWhenEnabled, type, whenQuiet, type World } from './app';
import { overlook, takeComplaints } from './complaints';
import { inspectViews } from './inspectViews';
import { run } from './run';

/**
 * Brings the app to an entry of the table of screens: started on a new phone in a world of its own, or already running
 * in the one that another entry of the same situation has left.
 */
export async function showScreen(entry: ScreenEntry, running?: World): Promise<World> {
  const { world, address } = await prepareScreen(ADDRESS, entry, running);
  // The app is right to log what the backend spoils.
  if (entry.faults) overlook(/^The app logged/);
  if (!running) await launch(world, entry);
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

/** If it doesn't, those that were shown before may be to blame. */
async function showsWithoutStart(entry: ScreenEntry, running: World): Promise<boolean> {
  const failure = await showScreen(entry, running).then(inspectViews).catch(String);
  if (!failure && takeComplaints().length === 0) return true;
  await endTest();
  takeComplaints();
  return false;
}

/** Several entries share a start on one system. The other starts afresh for each, as a phone does; they take turns. */
const starts = shareStarts(screens).flatMap((start, place) => {
  const ofSystem = start.filter(({ platform = Platform.OS }) => platform === Platform.OS);
  const isShared = Platform.OS === (place % 2 ? 'ios' : 'android') && !start[0]?.platform;
  return isShared ? [ofSystem] : ofSystem.map((entry) => [entry]);
});

const SHARES = 4;

/**
 * The table is dealt out among the files of ../screens: Jest gives each file one core, and frees the memory of all the
 * apps that it has started only at its end.
 */
export function testScreens(share: number): void {
  for (const start of starts.filter((_, place) => place % SHARES === share)) {
    let running: World | undefined;
    for (const entry of start) {
      test(entry.name, async () => {
        const left = running;
        running = undefined;
        const world = left && (await showsWithoutStart(entry, left)) ? left : await showScreen(entry);
        if (entry === start.at(-1)) return;
        running = world;
        leaveOpen();
      });
    }
  }
}
