import type { DurationType } from '@/api/enums';
import type { AnyInstantMetadata, PlannedWorkoutMetadata } from '@/running/recording/metadata';
import type { ActivityEvent, ActivityLap, ActivityStatus, RecordedActivity } from '@/running/recording/model';
import type { FlattenedStep } from '@/running/workout/steps';

import type { BLEDevice } from '../../ble/types';
import type { ActivityChanges } from '../../engine/life';

export type TargetType = 'SPEED' | 'INCLINE';

/** Metres, milliseconds and m/s. Lists and records keep their identity until they change. */
export interface TreadmillState {
  /** False while an interrupted run is on its way back. */
  isRestored: boolean;
  /** With a machine the run is measured (smart), without one estimated (dumb). */
  device: BLEDevice | null;
  /** Without the lap in progress. */
  laps: ActivityLap[];
  /** Has its lists and its summary once the run is finished. */
  activity: RecordedActivity | null;
  activityStatus: ActivityStatus;
  /** Past the end of `flatSteps` once every step is done. */
  currentStepIndex: number;
  flatSteps: FlattenedStep[];
  totalDistance: number;
  /** Of the latest waypoint. */
  totalDistanceCalculated: number | null;
  lapCompletePercentage: number;
  lapDistance: number | null;
  lapRemainingDistance: number | null;
  lapRemainingTime: number | null;
  lapDurationType: DurationType | null;
  avgLapSpeed: number | null;
  avgSpeed: number | null;
  paceTarget: number;
  /** What the belt is taken to run at when no machine says. */
  currentPace: number;
  /** In tenths of a percent. */
  inclineTarget: number | null;
  /** The deck is on its way to the next step's hill. */
  isInclinePrepared: boolean;
  elapsedMovingTime: number;
  lapMovingTime: number;
  activityEvents: ActivityEvent[];
  /** `NEVER` before the start. */
  startTimestamp: number;
  /** The machine sends no distance. */
  treadmillNotCompatible: boolean;
  /** No machine measures the run, or none did as it finished. */
  usesEstimates: boolean;
  /** Until `stop`. Meanwhile the run can't go on, and the machine is told nothing else. */
  isSafetyKeyPulled: boolean;
  /** The link ended during the run, and the runner hasn't said yet how to go on. */
  isDeviceLost: boolean;
  /** The run is finished, but the machine hasn't answered its STOP yet. */
  isStopping: boolean;
}

export interface TreadmillSetup {
  plannedWorkoutMetadata: PlannedWorkoutMetadata | null;
  instantWorkoutMetadata: AnyInstantMetadata | null;
}

/** A caller is named for the run's log. An operation that doesn't suit the status does nothing. */
export interface TreadmillOperations {
  setDevice(device: BLEDevice | null): void;
  /** Without metadata, a free run. Refused while a recording of either kind is active, paused or finished. */
  initialiseWorkout(setup: TreadmillSetup): Promise<'ready' | 'refused'>;
  /** False without a machine, and when it doesn't start. */
  startDevice(): Promise<boolean>;
  /** The screen counts down, and then calls `start`. */
  prepStart(): Promise<void>;
  /** Ends the wait for `start`, and stops the belt. */
  cancelStart(): void;
  start(): Promise<void>;
  pause(): Promise<void>;
  /** After a pause at the machine's console, this starts the belt and gives it five seconds. */
  resume(): Promise<void>;
  /** With the machine that was connected in place of a lost one. */
  resumeWithDevice(): Promise<void>;
  /** The runner has seen that the machine is lost. */
  acknowledgeLoss(): void;
  lap(): void;
  /** Gives the finished run, once the machine has answered; null when none had started. */
  stop(): Promise<RecordedActivity | null>;
  /** Never fails. The run stays finished only when it could be neither uploaded nor backed up. */
  save(syncStrava: boolean, userId: string | null | undefined): Promise<void>;
  discardActivity(caller?: string, stopLocation?: boolean): Promise<void>;
  updateActivity(changes: ActivityChanges): void;
  adjustDeviceSetting(setting: TargetType, increase: boolean, amount?: number): Promise<void>;
  /** Back to the step's own targets. */
  reconfigureStep(configureIncline: boolean): Promise<void>;
  /** Before a run, the console's keys count only while the runner has the record screen open and ready. */
  setAttended(isAttended: boolean): void;
  startBackgroundGeolocation(): Promise<void>;
  stopBackgroundGeolocation(caller: string): Promise<void>;
  /** Stands in for the stopwatch's own tick while the app is in the background. */
  updateTimerInBackground(): void;
  /** Milliseconds between the stopwatch's own ticks; 0 for none. */
  setTimerInterval(period: number): void;
  setAudioCuesEnabled(isEnabled: boolean): void;
  refreshLiveActivity(): Promise<void>;
  rotLog(message: string, extra?: unknown): void;
}

export type RecordTreadmillActivityValue = TreadmillState & TreadmillOperations;
