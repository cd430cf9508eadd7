import type { ScreenAddress } from '../../src/app/openScreen.ts';
import type { RecordKey } from '../../src/services/routes/index.ts';
import { ask, clearFaults, createWorld, tell, type World } from '../support/world.ts';
import type { ScreenEntry } from './entry.ts';

/**
 * Makes an entry's world on the backend at this address, or takes that of the running app, and says what to hand to the
 * app's `openScreen`.
 */
export async function prepareScreen(
  backend: string,
  { as, world: wishes, faults = [], authState, stored, stacks = [], route, params }: ScreenEntry,
  running?: World,
): Promise<{ world: World; address: ScreenAddress }> {
  const world = running ?? (await createWorld(backend, wishes));
  if (running) await clearFaults(running);
  const found =
    typeof params === 'function'
      ? await params({
          ask: (query: string, variables?: object) => ask(world, as ?? '', query, variables),
          keep: <T>(record: T) => ({ keepRecord: record }) as unknown as RecordKey<T>,
          now: world.now,
        })
      : params;
  for (const fault of faults) await tell(world, 'faults', fault);
  return { world, address: { authState, stored, path: [...stacks, route], params: found } };
}
