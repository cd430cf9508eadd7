/*
 * Works out where a belt is from its last saved state and the time passed since. Nothing ticks:
 * `beltOf` calculates on demand, and `changeBelt` saves that result with the change, which starts
 * a new stretch.
 */
import { clock } from '../../clock';
import { simulateState } from '../../simulator';
import { type MachineName, MODELS } from './models';

export interface Belt {
  phase: 'idle' | 'running' | 'paused' | 'stopped';
  /** Km/h, both. */
  speed: number;
  target: number;
  /** Km/h per second. */
  acceleration: number;
  /** Tenths of a percent. */
  incline: number;
  metres: number;
  seconds: number;
  /** When all this was so. */
  time: number;
}

const belts = simulateState<Partial<Record<MachineName, Belt>>>('belts', {});

/**
 * A time of 0 does no harm: a belt at rest covers nothing, however long ago that was.
 */
const IDLE: Belt = { phase: 'idle', speed: 0, target: 0, acceleration: 2, incline: 0, metres: 0, seconds: 0, time: 0 };

/** Follows from the time alone, so the belt runs on while the app is dead. */
export function beltOf(machine: MachineName): Belt {
  const time = clock.now();
  const then = { ...IDLE, ...MODELS[machine].counters, ...belts.get()[machine] };
  const passed = Math.max(0, time - then.time) / 1000;
  const isRunning = then.phase === 'running';
  const aim = isRunning ? then.target : 0;
  const needed = Math.abs(aim - then.speed) / then.acceleration;
  const changing = Math.min(passed, needed);
  // From 4 towards 10 km/h at 0.5 per second, 12 s are needed. After 4 s the speed is 6, and the
  // metres are 5 × 4 / 3.6, about 5.6.
  const speed = passed >= needed ? aim : then.speed + Math.sign(aim - then.speed) * changing * then.acceleration;
  const metres = (((then.speed + speed) / 2) * changing + speed * (passed - changing)) / 3.6;
  return { ...then, time, speed, metres: then.metres + metres, seconds: then.seconds + (isRunning ? passed : 0) };
}

export function changeBelt(machine: MachineName, change: Partial<Belt>): void {
  belts.set({ [machine]: { ...beltOf(machine), ...change } });
}
