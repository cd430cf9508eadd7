import { account } from './account.ts';
import { achievements } from './achievements.ts';
import { actionCards } from './actionCards.ts';
import { activities } from './activities.ts';
import { activityDetail } from './activityDetail.ts';
import { calendar } from './calendar.ts';
import { community } from './community.ts';
import { connections } from './connections.ts';
import type { ScreenEntry } from './entry.ts';
import { goal } from './goal.ts';
import { instant } from './instant.ts';
import { manual } from './manual.ts';
import { map } from './map.ts';
import { mobility } from './mobility.ts';
import { notifications } from './notifications.ts';
import { planDates } from './planDates.ts';
import { planning } from './planning.ts';
import { planSettings } from './planSettings.ts';
import { posting } from './posting.ts';
import { profile } from './profile.ts';
import { races } from './races.ts';
import { record } from './record.ts';
import { recordSettings } from './recordSettings.ts';
import { share } from './share.ts';
import { shoes } from './shoes.ts';
import { signedOut } from './signedOut.ts';
import { spaces } from './spaces.ts';
import { strength } from './strength.ts';
import { strengthPlan } from './strengthPlan.ts';
import { support } from './support.ts';
import { today } from './today.ts';
import { train } from './train.ts';
import { treadmill } from './treadmill.ts';
import { week } from './week.ts';
import { workout } from './workout.ts';

const areas: Record<string, Record<string, ScreenEntry>> = {
  connections,
  account,
  achievements,
  actionCards,
  activities,
  activityDetail,
  calendar,
  community,
  goal,
  instant,
  manual,
  map,
  mobility,
  notifications,
  planDates,
  planning,
  planSettings,
  posting,
  profile,
  races,
  record,
  recordSettings,
  share,
  shoes,
  signedOut,
  spaces,
  strengthPlan,
  strength,
  support,
  today,
  train,
  treadmill,
  week,
  workout,
};

/** Some of the treadmill's screens need such a run. To all others of hers it makes no difference, so they share a world. */
const ANAS_WORLD: ScreenEntry['world'] = { accounts: { ana: { nextRuns: ['shortIntervals'] } } };

/**
 * Every built screen, in each state worth seeing, named "area/entry". The browser tests, the phone tests and
 * `npm run screens` all open these, so this folder imports neither Playwright nor Node, and of the app only its route
 * names and types.
 */
export const screens = Object.entries(areas).flatMap(([area, entries]) =>
  Object.entries(entries).map(([name, entry]) => ({
    name: `${area}/${name}`,
    ...(entry.as === 'ana' && { world: ANAS_WORLD }),
    ...entry,
  })),
);
