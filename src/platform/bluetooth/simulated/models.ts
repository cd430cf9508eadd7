/**
 * Describes the simulated machines and numbers their characteristics. Each one starts from `usual`
 * and overrides what sets it apart, so the spread has to come first. The names used as keys become
 * the `MachineName` type, and belts and links are kept under them, while the app knows a machine
 * by its `id`. `MODELS` widens the entries to `Model`, which lets optional fields be read from any
 * of them.
 */
export interface Model {
  id: string;
  name: string | null;
  rssi: number;
  /** Assigned numbers of its characteristics. */
  offers: readonly string[];
  /** Km/h. */
  range: readonly [number, number];
  /** Shows an earlier run's counters, and counts on from them. */
  counters?: { metres: number; seconds: number };
  /** Refuses every command until it is asked for control. */
  demandsControl?: boolean;
}

export const SERVICE = '1826';
export const FEATURE = '2acc';
export const DATA = '2acd';
export const TRAINING_STATUS = '2ad3';
export const SPEED_RANGE = '2ad4';
export const CONTROL_POINT = '2ad9';
export const STATUS = '2ada';

/**
 * Leaves out the Control Point, so a machine offering just these can be watched but not commanded.
 */
const READABLE = [FEATURE, DATA, TRAINING_STATUS, SPEED_RANGE, STATUS];
const usual = { offers: [...READABLE, CONTROL_POINT], range: [0.8, 22] } as const;

const models = {
  full: { ...usual, id: 'D2:4A:7C:19:00:01', name: 'Full Control', rssi: -52 },
  readOnly: { ...usual, id: 'D2:4A:7C:19:00:02', name: 'Read Only', rssi: -63, offers: READABLE },
  slow: { ...usual, id: 'D2:4A:7C:19:00:03', name: 'Up To 16', rssi: -68, range: [1, 16] },
  used: { ...usual, id: 'D2:4A:7C:19:00:04', name: 'Just Used', rssi: -74, counters: { metres: 4200, seconds: 1500 } },
  guarded: { ...usual, id: 'D2:4A:7C:19:00:05', name: 'Ask First', rssi: -83, demandsControl: true },
  incompatible: { ...usual, id: 'D2:4A:7C:19:00:06', name: 'Rowing Machine', rssi: -94, offers: [FEATURE, STATUS] },
  nameless: { ...usual, id: 'D2:4A:7C:19:00:07', name: null, rssi: -58 },
} satisfies Record<string, Model>;

export type MachineName = keyof typeof models;

export const MODELS: Record<MachineName, Model> = models;
/**
 * The cast is needed because `Object.keys` is typed as plain strings.
 */
export const MACHINE_NAMES = Object.keys(MODELS) as MachineName[];
