import { clock } from '@/platform/clock';
import { location } from '@/platform/location';
import { checkLocationPermissions } from '@/running/recording/permissions';
import { logger } from '@/services/logger';

/** Why a run gets no positions: location is switched off, the app may not use it, or is told it only roughly. */
export type LocationLoss = 'off' | 'refused' | 'rough';

/** A runner who doesn't stand gives a fix sooner than this. */
const LOOK_EVERY_MS = 5000;

async function findLoss(): Promise<LocationLoss | undefined> {
  if (!(await location.servicesOn())) return 'off';
  if (await checkLocationPermissions()) return undefined;
  return (await checkLocationPermissions('rough')) ? 'rough' : 'refused';
}

/** Phones don't tell a running app that it has lost its location. In a silence, this looks why, and until it is back. */
export function createLossWatch(onChange: (loss: LocationLoss | undefined) => void) {
  let loss: LocationLoss | undefined;
  let lookedAt = -Infinity;

  async function look() {
    const asked = lookedAt;
    const found = await findLoss();
    // Meanwhile a fix has come, or the run is gone.
    if (lookedAt !== asked || found === loss) return;
    loss = found;
    onChange(loss);
  }

  return {
    loss: () => loss,

    /** The next run is told anew. */
    reset() {
      loss = undefined;
      lookedAt = -Infinity;
    },

    /** A fix has counted. */
    hearFix() {
      if (!loss) lookedAt = clock.now();
    },

    /** At every tick of an active run. */
    check() {
      const now = clock.now();
      if (now >= lookedAt && now - lookedAt < LOOK_EVERY_MS) return;
      lookedAt = now;
      look().catch((error: unknown) => logger.warn('ROD: Looking for the location failed', error));
    },
  };
}
