import { GarminPermissions } from '../../src/api/enums.ts';
import { addDays } from '../../src/services/calendarDay.ts';
import { todayOf } from '../account/profiles.ts';
import type { Context, RunnerContext } from '../context.ts';
import { Refusal } from '../refusal.ts';
import { type Row, table } from '../store.ts';
import type { Workout } from '../workout/workouts.ts';

export const SERVICES = [
  'garmin',
  'coros',
  'suunto',
  'fitbit',
  'strava',
  'googleCalendar',
  'outlookCalendar',
  'calendar',
  'appleWatch',
  'appleFitness',
  'healthConnect',
] as const;

export type Service = (typeof SERVICES)[number];

/** An outside service that the runner has connected. */
export interface Connection extends Row {
  runner: string;
  service: Service;
  connectedOn: number;
  scopes: string[];
  /** Part of the calendar's address, which is all that protects it: once switched off, a leaked one is worth nothing. */
  secret?: string;
}

const connections = table<Connection>('service_connections');
const idOf = (runner: string, service: Service) => `${runner}_${service}`;

export const connectionOf = (context: RunnerContext, service: Service) =>
  connections(context).get(idOf(context.runner, service));

/** Without scopes, the runner has allowed everything. */
export function connect(context: RunnerContext, service: Service, scopes?: string[]) {
  const { runner, now, newId } = context;
  const known: string[] = Object.values(GarminPermissions);
  const unknown = service === 'garmin' && scopes?.find((scope) => !known.includes(scope));
  if (typeof unknown === 'string') throw new Refusal(`No permission "${unknown}"`);
  connections(context).put({
    id: idOf(runner, service),
    runner,
    service,
    connectedOn: now(),
    scopes: scopes ?? (service === 'garmin' ? known : []),
    ...(service === 'calendar' && { secret: connectionOf(context, service)?.secret ?? newId() }),
  });
}

/** Whose calendar a secret address belongs to. */
export const calendarOwner = (context: Context, secret: string) =>
  connections(context)
    .all()
    .find((connection) => connection.secret === secret)?.runner;

export const disconnect = (context: RunnerContext, service: Service) =>
  connections(context).remove(idOf(context.runner, service));

const WATCHES = { garmin: 'garminUpdatedAt', coros: 'corosUpdatedAt', suunto: 'suuntoUpdatedAt' } as const;

/** Watches hold the runs of the next two weeks, from when they are connected. */
export function watchStamps(context: RunnerContext) {
  const connected = (['garmin', 'coros', 'suunto'] as const).flatMap((watch) => connectionOf(context, watch) ?? []);
  const today = todayOf(context);
  return ({ date, changedAt = -Infinity }: Workout) => {
    if (!date || date < today || date >= addDays(today, 14)) return {};
    // To send a run takes a moment.
    const sentAt = (connectedOn: number) => new Date(Math.max(connectedOn, changedAt + 1000)).toISOString();
    return Object.fromEntries(
      connected.map(({ service, connectedOn }) => [WATCHES[service as keyof typeof WATCHES], sentAt(connectedOn)]),
    );
  };
}
