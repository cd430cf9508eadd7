import { Intensity, RunType, StepType } from '@/api/enums';
import type { StepV2 } from '@/api/generated/types';
import { runWorkoutDescriptionSection as names } from '@/text/table/runWorkoutDescriptionSection';
import { COLORS_V2 } from '@/ui/theme/colors';

import { flattenWorkoutSteps, repeatsOf, stepIsActiveStep } from '../steps';

export const RunWorkoutDescriptionSectionType = {
  Warmup: 'WARMUP',
  Cooldown: 'COOLDOWN',
  Session: 'SESSION',
  Rest: 'REST',
  Repeat: 'REPEAT',
  Race: 'RACE',
} as const;
export type RunWorkoutDescriptionSectionType =
  (typeof RunWorkoutDescriptionSectionType)[keyof typeof RunWorkoutDescriptionSectionType];

const { Warmup, Cooldown, Session, Rest, Repeat, Race } = RunWorkoutDescriptionSectionType;

export const RUN_WORKOUT_DESCRIPTION_SECTION_NAMES: Record<RunWorkoutDescriptionSectionType, string> = {
  [Warmup]: names.warmup,
  [Cooldown]: names.cooldown,
  [Session]: names.session,
  [Rest]: names.rest,
  [Repeat]: names.repeat,
  [Race]: names.race,
};

export const RUN_WORKOUT_DESCRIPTION_SECTION_COLORS: Record<RunWorkoutDescriptionSectionType, string> = {
  [Warmup]: COLORS_V2.secondary.darkOrange,
  [Cooldown]: COLORS_V2.secondary.teal,
  [Session]: COLORS_V2.secondary.purple,
  [Rest]: COLORS_V2.secondary.oceanBlue,
  [Repeat]: COLORS_V2.secondary.mossGreen,
  [Race]: COLORS_V2.primary.burntSienna,
};

/** One card of a run's description. */
export interface RunWorkoutDescriptionSectionData {
  type: RunWorkoutDescriptionSectionType;
  /** The card's rows; each holds the steps that share a number. */
  steps: StepV2[][];
  /** Rows are counted from 0 across all cards. */
  startIndex: number;
  repeats?: number;
}

type Card = Omit<RunWorkoutDescriptionSectionData, 'startIndex'>;

export function generateRunWorkoutDescriptionSectionsData(
  steps: readonly StepV2[],
  workoutType?: RunType | null,
): RunWorkoutDescriptionSectionData[] {
  const cards = workoutType === RunType.Race ? [buildRaceDescriptionSection(steps)] : cardsOf(steps);
  let rows = 0;
  return cards.map((card) => {
    const startIndex = rows;
    rows += card.steps.length;
    return { ...card, startIndex };
  });
}

function cardsOf(steps: readonly StepV2[]): Card[] {
  const cards: Card[] = [];
  for (let position = 0; position < steps.length;) {
    const step = steps[position]!;
    const type = sectionTypeFromStep(step);
    const last = cards.at(-1);
    const session = type === Session ? groupAlternatingActiveRestSteps(steps.slice(position)) : undefined;

    if (type === Repeat) cards.push(...buildRepeatDescriptionSections(step));
    else if (session?.nextIndex) cards.push({ type, steps: session.steps });
    else if (type === Rest && last && steps[position - 1]?.intensity === Intensity.Warmup) last.steps.push([step]);
    // Also a recovery, which joins no session.
    else cards.push(cardOfOne(step));
    position += session?.nextIndex || 1;
  }
  return cards;
}

const isRepeatStep = (step: StepV2) => step.type === StepType.WorkoutRepeatStep;

const isNestedRepeatStep = (step: StepV2) => !!step.steps?.some(isRepeatStep);

const SECTION_TYPES: Partial<Record<Intensity, RunWorkoutDescriptionSectionType>> = {
  [Intensity.Warmup]: Warmup,
  [Intensity.Cooldown]: Cooldown,
  [Intensity.Rest]: Rest,
};

const sectionTypeFromStep = (step: StepV2) =>
  isRepeatStep(step) ? Repeat : (step.intensity && SECTION_TYPES[step.intensity]) || Session;

const cardOfOne = (step: StepV2): Card => ({ type: sectionTypeFromStep(step), steps: [[step]] });

const cardOfRepeat = (step: StepV2): Card => ({
  type: sectionTypeFromStep(step),
  steps: [flattenWorkoutSteps(step.steps ?? [])],
  repeats: repeatsOf(step),
});

const buildRaceDescriptionSection = (steps: readonly StepV2[]): Card => ({
  type: Race,
  steps: [countLikeSteps(flattenWorkoutSteps(steps))],
});

const MOST_LINES = 24;

/** Whoever walks every few minutes of a marathon has hundreds of steps: beyond a screenful, like ones share a line. */
function countLikeSteps(steps: StepV2[]): StepV2[] {
  if (steps.length <= MOST_LINES) return steps;
  return steps.flatMap((step) => {
    const isAlike = ({ description }: StepV2) => description === step.description;
    if (steps.find(isAlike) !== step) return [];
    const count = steps.filter(isAlike).length;
    return count > 1 ? { ...step, primaryText: `${count} × ${step.primaryText}` } : step;
  });
}

const buildRepeatDescriptionSections = (step: StepV2): Card[] =>
  isNestedRepeatStep(step) ? buildNestedRepeatDescriptionSection(step) : [cardOfRepeat(step)];

/** Sets are written out one after the other: a count inside a count is hard to read. */
const buildNestedRepeatDescriptionSection = (step: StepV2): Card[] =>
  Array.from({ length: repeatsOf(step) }, () => step.steps ?? [])
    .flat()
    .map((child) => ((child.repeatValue ?? 0) > 1 ? cardOfRepeat(child) : cardOfOne(child)));

const IN_SESSION: readonly unknown[] = [Intensity.Active, Intensity.Interval, Intensity.Rest];

/** The rows of the session at the front of the list. An effort shares its row with the rest after it. */
export function groupAlternatingActiveRestSteps(steps: readonly StepV2[]) {
  const end = steps.findIndex((step) => isRepeatStep(step) || !IN_SESSION.includes(step.intensity));
  const taken = end < 0 ? steps : steps.slice(0, end);
  const rows: StepV2[][] = [];
  taken.forEach((step, index) => {
    if (step.intensity === Intensity.Rest && stepIsActiveStep(taken[index - 1])) rows.at(-1)!.push(step);
    else rows.push([step]);
  });
  return { steps: rows, nextIndex: taken.length };
}

/** "Repeat x6", "Session (2 - 4)", or the name alone. */
export function computeRunWorkoutDescriptionSectionTitleText({
  sectionType,
  repeats,
  steps,
  startIndex,
}: Omit<RunWorkoutDescriptionSectionData, 'type'> & { sectionType: RunWorkoutDescriptionSectionType }): string {
  const name = RUN_WORKOUT_DESCRIPTION_SECTION_NAMES[sectionType];
  if (sectionType === Repeat && repeats) return `${name} x${repeats}`;
  if (sectionType === Session && steps.length > 1) return `${name} (${startIndex + 1} - ${startIndex + steps.length})`;
  return name;
}
