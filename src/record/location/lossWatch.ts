import { clock } from '@/platform/clock';
import { location } from '@/platform/location';
import { checkLocationPermissions } from '@/running/recording/permissions';
import { logger } from '@/services/logger';

/** Why a run gets no positions: location is off, the app may not use it or is told it only roughly, or the signal is weak. */
export type LocationLoss = 'off' | 'refused' | 'rough' | 'weak';

/** A runner who doesn't stand gives a fix sooner than this. */
const LOOK_EVERY_MS = 5000;
/** Of moving time without a usable fix. Tunnels are shorter, and for whoever stands the recorder asks for one meanwhile. */
const LONGEST_SILENCE_MS = 60_000;

async function findCause(): Promise<LocationLoss | undefined> {
  if (!(await location.servicesOn())) return 'off';
  if (await checkLocationPermissions()) return undefined;
  return (await checkLocationPermissions('rough')) ? 'rough' : 'refused';
}

/** Phones don't tell a running app that it has lost its location. In a silence, this looks why. */
export function createLossWatch(movingTime: () => number, onChange: (loss: LocationLoss | undefined) => void) {
  let loss: LocationLoss | undefined;
  let lookedAt = -Infinity;
  /** The moving time at the first look of this silence. */
  let silentSince: number | undefined;

  async function look() {
    const asked = lookedAt;
    const cause = await findCause();
    // Meanwhile a fix has come, or the run is gone.
    if (lookedAt !== asked) return;
    const now = movingTime();
    silentSince = cause ? now : (silentSince ?? now);
    change(cause ?? (now - silentSince < LONGEST_SILENCE_MS ? undefined : 'weak'));
  }

  function change(found: LocationLoss | undefined) {
    if (found === loss) return;
    loss = found;
    onChange(loss);
  }

  return {
    loss: () => loss,

    /** The next run is told anew. */
    reset() {
      loss = silentSince = undefined;
      lookedAt = -Infinity;
    },

    /** A usable one. */
    hearFix() {
      silentSince = undefined;
      lookedAt = clock.now();
      change(undefined);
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
