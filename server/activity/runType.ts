import type { RunTypeClassification } from '../../src/api/enums.ts';
import type { RunnerContext } from '../context.ts';
import { activeOrder, planAnswers } from '../order/orders.ts';
import { paceSecondsPerKm } from '../plan/index.ts';
import { type Activity, timeOf } from './activities.ts';

const USUAL_FIVE_K_SECONDS = 1800;

/** What kind of run an unplanned outdoor run was; the first match counts. */
export function classify(context: RunnerContext, activity: Activity): RunTypeClassification {
  const { type, summary, kmSplits, classifiedAt = 0 } = activity;
  if (type !== 'RUN') return 'UNCLASSIFIED';
  if (classifiedAt > context.now()) return 'PENDING';
  const km = summary.distance / 1000;
  const climb = typeof summary.elevationGain === 'number' ? summary.elevationGain : 0;
  if (km < 1) return 'OTHER';
  if (climb / km >= 15) return 'HILLS';

  // The last split is usually a short rest of a kilometre.
  const speeds = kmSplits.slice(0, -1).map(([, , speed]) => speed);
  const mean = speeds.reduce((sum, speed) => sum + speed, 0) / speeds.length;
  const spread = Math.sqrt(speeds.reduce((sum, speed) => sum + (speed - mean) ** 2, 0) / speeds.length);
  if (spread / mean > 0.12) return 'INTERVALS';

  const order = activeOrder(context);
  const fiveK = order ? planAnswers(order).fiveKSeconds : USUAL_FIVE_K_SECONDS;
  if (timeOf(activity) / 1000 / km <= paceSecondsPerKm(fiveK, 'TEMPO')) return 'TEMPO';
  return km >= 15 ? 'LONG_RUN' : 'EASY_RUN';
}
