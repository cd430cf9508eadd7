import { addDays } from '../../src/services/calendarDay.ts';
import { dayIn } from '../account/profiles.ts';
import type { RunnerContext } from '../context.ts';
import { type Row, table } from '../store.ts';
import type { Workout } from '../workout/workouts.ts';

export type Service =
  | 'garmin'
  | 'coros'
  | 'suunto'
  | 'fitbit'
  | 'strava'
  | 'googleCalendar'
  | 'outlookCalendar'
  | 'calendar'
  | 'appleWatch'
  | 'appleFitness'
  | 'healthConnect';

/** An outside service that the runner has connected. */
export interface Connection extends Row {
  runner: string;
  service: Service;
  connectedOn: number;
  scopes: string[];
}

const connections = table<Connection>('service_connections');
const idOf = (runner: string, service: Service) => `${runner}_${service}`;

export const connectionOf = (context: RunnerContext, service: Service) =>
  connections(context).get(idOf(context.runner, service));

export function connect(context: RunnerContext, service: Service, scopes: string[] = []) {
  const { runner, now } = context;
  connections(context).put({ id: idOf(runner, service), runner, service, connectedOn: now(), scopes });
}

export const disconnect = (context: RunnerContext, service: Service) =>
  connections(context).remove(idOf(context.runner, service));

const WATCHES = { garmin: 'garminUpdatedAt', coros: 'corosUpdatedAt', suunto: 'suuntoUpdatedAt' } as const;

/** Watches hold the runs of the next two weeks; a run's time is that of its connection. */
export function watchStamps(context: RunnerContext) {
  const connected = (['garmin', 'coros', 'suunto'] as const).flatMap((watch) => {
    const connection = connectionOf(context, watch);
    return connection ? [[WATCHES[watch], new Date(connection.connectedOn).toISOString()] as const] : [];
  });
  const stamps = Object.fromEntries(connected);
  const today = dayIn('UTC', context.now());
  return ({ date }: Workout) => (date && date >= today && date < addDays(today, 14) ? stamps : {});
}
