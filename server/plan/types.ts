import type { CalendarDay } from '../../src/services/calendarDay.ts';

export type Ability =
  'NEW_TO_RUNNING' | 'RETURNING_TO_RUNNING' | 'BEGINNER' | 'INTERMEDIATE' | 'ADVANCED' | 'ELITE' | 'ELITE_PLUS';
export type TrainingMode = 'OPTIMAL' | 'BALANCED' | 'LIFESTYLE';
export type Terrain = 'FLAT' | 'ROLLING' | 'MODERATE' | 'HILLY';

/** 0 is Monday, 6 is Sunday. */
export type Weekday = number;

/** What a runner told us, in plain numbers: distances in km, times in seconds. */
export interface PlanAnswers {
  ability: Ability;
  /** Goal distance; 0 for plans without one. */
  raceKm: number;
  runsPerWeek: number;
  runDays: Weekday[];
  longRunDay: Weekday;
  /** First day of training; earlier days of its week stay free. */
  startDate: CalendarDay;
  /** Last day: the race, or a time trial on short goals without a named race. */
  endDate: CalendarDay;
  hasNamedRace: boolean;
  /** The runner wants a run on the start day even when it is none of the chosen days. */
  runOnStartDay: boolean;
  fiveKSeconds: number;
  terrain: Terrain;
  mode: TrainingMode;
  /** What the runner covers today; null when not told, which is not the same as 0. */
  weeklyKm: number | null;
  longestKm: number | null;
  /** Walk-run plans for people who start or return. */
  couchToFiveK: boolean;
  /** Easy running only, after a big race. */
  recovers: boolean;
  /** Walk-runs first, after a birth or an injury, and nothing fast for a long time. */
  returns: boolean;
  /** The runner may come back from a birth or an injury, also with a usual plan: nothing beside the runs may harm them. */
  isCareful: boolean;
  /** The week in which the runner begins: later than the first when a friend's plan is joined on its way. */
  firstWeek: number;
  /** The day on which they join it there: those before it hold no runs. */
  joinedOn?: CalendarDay;
  /** Weeks after the usual end, for walk-runs that went back after a break or were joined late. */
  addedWeeks?: number;
  strength: StrengthAnswers | null;
  mobilityDay: Weekday | null;
  pilatesDay: Weekday | null;
}

export interface StrengthAnswers {
  ability: 'BEGINNER' | 'INTERMEDIATE' | 'ADVANCED';
  goal: 'ALL_ROUND_STRENGTH' | 'RUNNING_FOCUS';
  sessionsPerWeek: number;
  days: Weekday[];
  minutes: number;
  equipment: string[];
}

export type RunKind =
  'EASY_RUN' | 'LONG_RUN' | 'INTERVALS' | 'HILLS' | 'TEMPO' | 'TAPER_INTERVALS' | 'RACE' | 'TIME_TRIAL' | 'WALK_RUN';

/** `sets` × `repeats` of `metres`, 90 s rest between; a longer rest between sets. */
export interface Repeats {
  sets: number;
  repeats: number;
  metres: number;
}

export interface WalkRun {
  repeats: number;
  runSeconds: number;
  walkSeconds: number;
}

/** A run as facts; steps and texts are written on reading, in the runner's own units and settings. */
export interface RunRecipe {
  type: 'RUN';
  run: RunKind;
  km: number;
  repeats?: Repeats;
  tempoKm?: number;
  /** The end of a long run, at the pace of the race ahead. */
  marathonKm?: number;
  walkRun?: WalkRun;
  /** Ways to vary an easy run: a few quick, relaxed stretches, a steadier end, or minutes of walking. */
  strides?: number;
  steadyKm?: number;
  walkBreaks?: number;
  /** The longest stretch of easy running without a walk; anything quicker is held for half as long. */
  stretchKm?: number;
  /** Of a race that the runner hasn't trained for: nobody can tell how fast it will be. */
  byFeel?: boolean;
}

export interface StrengthRecipe {
  type: 'STRENGTH';
  focus: 'FULL_BODY' | 'LEGS_AND_CORE' | 'UPPER_AND_CORE';
  phase: 'ENDURANCE' | 'STRENGTH' | 'TAPER';
  minutes: number;
  /** Counts the sessions of the plan, so that neighbours differ. */
  turn: number;
  /** A lighter week: fewer sets, nothing new. */
  easy?: true;
  /** A hard run is near: calm work without weights for the legs. The upper body's sessions never ask more of them. */
  lightLegs?: true;
  /** Its week has no better day for the legs, so they get some weight all the same. */
  isOnlyLegDay?: true;
  /** Perhaps after a birth or an injury: no jumps, nothing that presses on the belly. */
  careful?: true;
}

export interface VideoRecipe {
  type: 'MOBILITY' | 'PILATES';
  turn: number;
}

export type Recipe = RunRecipe | StrengthRecipe | VideoRecipe | { type: 'REST' };

export interface PlannedDay {
  weekday: Weekday;
  date: CalendarDay;
  recipe: Recipe;
}

export type WeekKind = 'BUILD' | 'CUT_BACK' | 'TAPER' | 'RACE' | 'RECOVERY' | 'COMEBACK';

/** What a full week holds at some point of a plan: its long run, and the other runs together. */
export interface Level {
  longKm: number;
  otherKm: number;
}

/** Where a runner stands whose plan changes on the way: the last week behind them, and its level. */
export interface Reached extends Level {
  week: number;
  easyWeeks?: number;
  /** The last easy week, from which the next lighter one is counted. */
  restedIn?: number;
  /** The easy weeks follow a race, and no break: the level is kept. */
  hasRaced?: boolean;
}

/** The same for one who begins anew at this level: the next week has it, and so many weeks hold nothing fast. */
export interface Back extends Reached {
  easyWeeks: number;
}

export interface PlannedWeek {
  /** Counts from 1. */
  index: number;
  monday: CalendarDay;
  kind: WeekKind;
  /** Lighter weeks keep the level that they ease off from. */
  level: Level;
  days: PlannedDay[];
}
