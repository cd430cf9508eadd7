import { isAndroid } from '@/platform/device';
import { type Fix, location } from '@/platform/location';
import { permissions } from '@/platform/permissions';
import { formatLocation, type FormattedLocation } from '@/running/recording/location';
import { getCurrentFix } from '@/running/recording/permissions';
import { guarded } from '@/services/guarded';
import { logger } from '@/services/logger';
import { isRunUnderWay } from '@/services/recordingStatus';

import { startForegroundService, stopForegroundService } from '../liveActivity/notification';
import { communityConfig, createJumpFilter, initCommunityGeolocation, serviceConfig } from './sources';

interface Recorder {
  /** True for the plain watch, false for the background service, null while that isn't decided. */
  useGeolocationV2(): boolean | null;
  log(message: string, detail?: unknown): void;
  onLocation(location: FormattedLocation): void;
  onGpsEnabled(isEnabled: boolean): void;
}

export type Tracking = ReturnType<typeof createTracking>;

/** The runner waits for the save screen meanwhile. */
const STOP_LIMIT_MS = 3000;

/** A run's log holds details as JSON, in which an error would be empty. */
const describe = (error: unknown) => (error instanceof Error ? error.message : error);

/** A recorder's link to the phone's position. Nothing here fails: the run goes on, and its log says what went wrong. */
export function createTracking(recorder: Recorder) {
  const { log } = recorder;
  const usesWatch = () => recorder.useGeolocationV2() === true;
  const subscriptions: (() => void)[] = [];
  let isWanted = false;
  let lastFix: Fix | undefined;
  let isPlausible = createJumpFilter();

  /** Answers whether the step went well. */
  const tryTo = (step: Promise<unknown>, failure: string) =>
    step.then(
      () => true,
      (error: unknown) => {
        log(failure, describe(error));
        return false;
      },
    );

  function receive(fix: Fix) {
    if (fix === lastFix) return;
    lastFix = fix;
    if (usesWatch() || isPlausible(fix)) recorder.onLocation(formatLocation(fix));
  }

  function subscribe() {
    if (subscriptions.length > 0) return;
    const source = usesWatch() ? 'community' : 'background';
    subscriptions.push(
      location.onFix(receive),
      location.onError((error) => log(`ROD: Error watching ${source} geolocation`, describe(error))),
      location.onServices((areOn) => {
        if (!usesWatch()) recorder.onGpsEnabled(areOn);
        // A start that was refused while location was off is not made up for by the system.
        if (areOn && isWanted) void start('onServices');
      }),
    );
  }

  const showService = () => tryTo(startForegroundService(), 'ROD: Error starting the foreground service');

  /**
   * Leaves the permission to the screens. Android closes its question on the app's return to the front, which starts the
   * tracking again: asked for here, a permission refused for good would never let the runner reach their run.
   */
  async function startCommunityGeolocation(tag: string) {
    void showService();
    if (await tryTo(location.start(communityConfig), 'ROD: Error watching community geolocation')) {
      log(`ROD: startCommunityGeolocation() success from '${tag}' function`);
    }
  }

  async function startBackgroundGeolocation(tag: string) {
    const step = async (name: string, started: Promise<unknown>) => {
      const line = `ROD: startBackgroundGeolocation() ${name}`;
      if (await tryTo(started, `${line} failure from ${tag}`)) log(`${line} success from '${tag}' function`);
    };
    await Promise.all([
      step('start', location.start(serviceConfig)),
      isAndroid() && step('foreground service', startForegroundService()),
    ]);
  }

  /**
   * The tag names the caller in the log. Android lets it begin only while the app is in front. Asks again although it
   * runs: the system or the treadmill's recorder may have ended either half since.
   */
  async function start(tag: string): Promise<void> {
    if (recorder.useGeolocationV2() === null) return;
    isWanted = true;
    subscribe();
    await (usesWatch() ? startCommunityGeolocation(tag) : startBackgroundGeolocation(tag));
  }

  async function stop(tag: string): Promise<void> {
    const name = usesWatch() ? 'CommunityGeolocation' : 'BackgroundGeolocation';
    isWanted = false;
    isPlausible = createJumpFilter();
    await guarded(`ROD: Stopping ${name}`, STOP_LIMIT_MS, async () => {
      try {
        await Promise.all([location.stop(), stopForegroundService()]);
        log(`ROD: ${name} stopped from `, tag);
      } catch (error) {
        log(`ROD: Error stopping ${name}`, describe(error));
        logger.error(`ROD: Error stopping ${name}`, error);
      }
    });
  }

  return {
    /** Once the source is decided. Fixes come from this moment on, before it has settled. */
    async setup(): Promise<void> {
      subscribe();
      if (usesWatch()) {
        initCommunityGeolocation();
        recorder.onGpsEnabled(true);
      } else {
        const state = location.servicesOn().then(recorder.onGpsEnabled);
        await tryTo(state, 'ROD: Error getting provider state in setupGeolocation');
      }
    },
    start,
    stop,
    /** Asks for a fix now, which comes like any other. */
    async addNewLocation(): Promise<void> {
      if (recorder.useGeolocationV2() === null) return;
      const fix = usesWatch()
        ? ((await getCurrentFix('community')) ?? (await getCurrentFix('community')))
        : await getCurrentFix('background');
      if (subscriptions.length === 0) return;
      if (fix) receive(fix);
      else if (usesWatch()) log('ROD: addNewLocation() error', 'No location found');
    },
    /** Before a run with the watch. Its service runs without the permission too, only unseen. */
    async showService(): Promise<void> {
      if (!isAndroid() || !usesWatch()) return;
      await tryTo(permissions.ask('notifications'), 'ROD: Error asking to show notifications');
      await showService();
    },
    /** The screens are gone. A run goes on without them: its fixes are kept for the restore. */
    release(): void {
      subscriptions.splice(0).forEach((unsubscribe) => unsubscribe());
      if (isWanted && !isRunUnderWay()) void stop('release()');
    },
  };
}
