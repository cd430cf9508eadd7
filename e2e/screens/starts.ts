import { ROUTE_RECORD_STACK } from '../../src/services/routes/names.ts';
import type { ScreenEntry } from './entry.ts';

/** Tabs that were opened stay open, and cost a little each time. */
const MOST = 10;

/** Whether an app that has shown others can show it. A run that is being recorded lets nobody leave. */
const canFollow = ({ faults, params, stacks }: ScreenEntry) =>
  !faults && !String(params).includes('mutation') && !stacks?.includes(ROUTE_RECORD_STACK);

/** Whether others can follow it: it leaves nothing behind but a place in the navigation. */
const canLead = (entry: ScreenEntry) => canFollow(entry) && (!entry.steps || !!entry.leadsTo);

const situationOf = ({ as, world, flags, platform, stored, authState }: ScreenEntry) =>
  JSON.stringify([as, world, flags, platform, stored, authState]);

const routesOf = ({ route, leadsTo = route }: ScreenEntry) => [route, leadsTo];
/** A screen that is open already would keep its state. */
const sharesRoute = (one: ScreenEntry, other: ScreenEntry) =>
  routesOf(one).some((route) => routesOf(other).includes(route));

/**
 * Which entries one start of the app can show, one after the other: a start costs more than all that is looked at. The
 * longest starts come first. What fails in one that others have used may be their doing, and deserves a start of its own.
 */
export function shareStarts<Entry extends ScreenEntry>(entries: Entry[]): Entry[][] {
  const situations = Map.groupBy(entries, situationOf).values();
  const starts = [...situations].flatMap((alike) => {
    const shared = alike.filter((entry) => !canLead(entry)).map((last) => [last]);
    for (const entry of alike.filter(canLead)) {
      const [shortest] = shared
        .filter(
          (start) =>
            start.length < MOST && canFollow(start.at(-1)!) && !start.some((other) => sharesRoute(entry, other)),
        )
        .sort((one, other) => one.length - other.length);
      if (shortest) shortest.unshift(entry);
      else shared.push([entry]);
    }
    return shared;
  });
  return starts.sort((one, other) => other.length - one.length);
}
