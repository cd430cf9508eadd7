/** Gravity included, in each system's own unit: m/s² on Android, g elsewhere. */
export interface MotionSample {
  x: number;
  y: number;
  z: number;
  /** Milliseconds on the sensor's own clock: only differences mean anything. */
  timestamp: number;
}

export interface Motion {
  /** Samples the accelerometer, behind other apps too, until the returned function is called. */
  watch(periodMs: number, listener: (sample: MotionSample) => void, onError?: (error: unknown) => void): () => void;
}

export const STANDARD_GRAVITY = 9.80665;
