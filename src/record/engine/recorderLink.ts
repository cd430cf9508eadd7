import type { Coordinate } from '@/running/recording/model';

import { NOTHING_RECORDED } from './nothingRecorded';
import type { Recorder } from './recorder';
import type { RecordActivityValue, RecorderOperations } from './types';

const NO_ROUTE: Coordinate[] = [];

export type RecorderLink = ReturnType<typeof createRecorderLink>;

/** What screens hold of the recorder, from before its code is loaded. An operation called that early waits for it. */
export function createRecorderLink() {
  const listeners = new Set<() => void>();
  const waiting: ((loaded: Recorder) => void)[] = [];
  let recorder: Recorder | undefined;
  let value: RecordActivityValue | undefined;

  function forward<Name extends keyof RecorderOperations>(name: Name) {
    return ((...args: unknown[]) => {
      const call = (to: Recorder) => (to.operations[name] as (...given: unknown[]) => unknown)(...args);
      return recorder ? call(recorder) : new Promise((resolve) => waiting.push((to) => resolve(call(to))));
    }) as RecorderOperations[Name];
  }

  const operations: RecorderOperations = {
    setupWorkout: forward('setupWorkout'),
    startOnMotion: forward('startOnMotion'),
    cancelStartOnMotion: forward('cancelStartOnMotion'),
    startOnTimer: forward('startOnTimer'),
    start: forward('start'),
    stop: forward('stop'),
    stopGeolocationTracking: forward('stopGeolocationTracking'),
    startGeolocationTracking: forward('startGeolocationTracking'),
    pause: forward('pause'),
    resume: forward('resume'),
    lap: forward('lap'),
    save: forward('save'),
    discard: forward('discard'),
    updateActivity: forward('updateActivity'),
    updateTimerBackground: forward('updateTimerBackground'),
    configureLiveActivity: forward('configureLiveActivity'),
    refreshLiveActivity: forward('refreshLiveActivity'),
    setTimerInterval: forward('setTimerInterval'),
    rodLog: forward('rodLog'),
  };

  function makeValue(): RecordActivityValue {
    const made = { ...(recorder?.read() ?? NOTHING_RECORDED), ...operations, coordinates: NO_ROUTE };
    return Object.defineProperty(made, 'coordinates', { get: () => recorder?.readRoute() ?? NO_ROUTE });
  }

  function refresh() {
    value = undefined;
    listeners.forEach((listener) => listener());
  }

  return {
    read: () => (value ??= makeValue()),
    refresh,

    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },

    connect(to: Recorder | undefined) {
      recorder = to;
      if (to) waiting.splice(0).forEach((call) => call(to));
      refresh();
    },
  };
}
