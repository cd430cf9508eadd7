import { recordCall, simulatedDevice, type SimulatedState, simulateState } from '../simulator';
import type { TrackingAnswer, TrackingConsent } from './types';

export type { TrackingConsent } from './types';

declare module '../simulator' {
  interface SimulatedDevice {
    trackingConsent: SimulatedState<{ answer: TrackingAnswer }>;
  }
}

const state = simulateState<{ answer: TrackingAnswer }>('tracking-consent', { answer: 'granted' });

export const trackingConsent: TrackingConsent = {
  async ask() {
    await recordCall('trackingConsent', 'ask');
    return state.get().answer;
  },
};

simulatedDevice.trackingConsent = state;
