/** Apple's store of health data, which watches and other apps save workouts to. */
export interface HealthStore {
  isAvailable(): Promise<boolean>;
  /** From now on the system wakes the app as soon as a workout is saved. */
  deliverWorkouts(): Promise<void>;
}
