import { getNamedType, type GraphQLInputType, isInputObjectType } from 'graphql';
import { z } from 'zod';

import { DaysOfWeek, EstimatedRaceTimeTypeV2 } from '../../src/api/enums.ts';
import { MOST_CHARACTERS } from '../../src/api/limits.ts';
import { between, checked, day, metres, milliseconds, moment, raceTime, text, timeZone, zoneOffset } from '../input.ts';

const numberAsText = (min: number, max: number) =>
  z
    .string()
    .regex(/^\d+(\.\d+)?$/, 'Expected a number as text')
    .transform(Number)
    .pipe(between(min, max));

const orEmpty = (shape: z.ZodType) => z.preprocess((value) => value || undefined, shape.optional());

const weekdays = z.array(z.enum(DaysOfWeek)).max(7);

function isWeekdayList(json: string): boolean {
  try {
    return weekdays.safeParse(JSON.parse(json)).success;
  } catch {
    return false;
  }
}

const name = z.string().max(500).regex(/\S/, 'Expected a name');
const key = z.string().regex(/^[\w-]{1,100}$/, 'Expected the key of a picture');
const timeRange = between(-1e14, 1e14);
const kilometres = orEmpty(numberAsText(0, 1000));

/**
 * What a value must be beyond its type in the schema, by "Owner.name" or else by its name alone. The owner is an input
 * type, or the root field whose argument it is. The rules only judge: resolvers get the values as they were sent.
 */
const RULES: Record<string, z.ZodType> = {
  // Times
  createdOn: moment,
  startTime: moment,
  scheduleDate: moment,
  scheduleOverride: moment,
  'getAllActivitiesByDate.startDate': timeRange,
  'GetInstantWorkoutsInput.startDate': timeRange,
  endDate: timeRange,
  tzOffset: zoneOffset,
  timeZone,
  scheduledTime: z.string().regex(/^([01]\d|2[0-3]):[0-5]\d$/, 'Expected a time of day as 18:30'),

  // Plans
  days: z.string().refine(isWeekdayList, 'Expected a JSON list of weekdays'),
  numberOfDays: z.string().regex(/^[1-7]$/, 'Expected a number from 1 to 7'),
  'UpdateParametersInput.runsPerWeek': between(1, 7),
  runsPerWeek: between(0, 7),
  sessionsPerWeek: between(0, 7),
  timeAvailable: numberAsText(5, 180),
  raceTime,
  estimatedRaceTime: raceTime,
  raceTimeType: z.enum(['Mile', '5km', '10km', 'Half Marathon', 'Marathon', ...Object.values(EstimatedRaceTimeTypeV2)]),
  benchmarkRaceTime: numberAsText(0, 360_000),
  raceDate: orEmpty(day),
  planStartDate: orEmpty(day),
  'UpdateParametersInput.startDate': day,
  'UpdateCustomPlanNameInput.customPlanName': z.string().max(MOST_CHARACTERS.planName),
  'CreateRaceInput.date': day,
  planDistance: kilometres,
  raceDistance: between(0, 1000),
  'CreateSubOrderInputV2.currentWeeklyMileage': kilometres,
  'CreateSubOrderInputV2.currentLongestRun': kilometres,
  'UpdateParametersInput.currentWeeklyMileage': kilometres,
  'UpdateParametersInput.currentLongestRun': kilometres,

  // Activities
  'CreateManualActivityInput.duration': milliseconds,
  'UpdatePbInput.time': milliseconds.positive(),
  distance: metres,
  // The form for shoes sets it no limit.
  targetDistance: between(0, 1e12),
  distanceValue: metres,
  'CreateRaceInput.distance': text,
  'SubmitRaceFeedbackInput.distance': text,
  lat: between(-90, 90),
  lon: between(-180, 180),
  long: between(-180, 180),

  // People and pictures
  'UpdateNameInput.name': name,
  'CreateRaceInput.name': name,
  email: z.string().max(256),
  title: z.string().max(MOST_CHARACTERS.title),
  // The app joins what it couldn't send with what was typed since.
  content: z.string().max(4 * MOST_CHARACTERS.text),
  additionalReason: z.string().max(MOST_CHARACTERS.reportReason),
  image: z.string().regex(/^[\w+/=\s-]+$/, 'Expected base64'),
  imageKey: key,
  imageKeys: key,
  countdownTime: between(0, 600),

  // How much is asked for
  limit: between(1, 100_000),
  numWeeks: between(0, 10_000),
  numMonths: between(0, 2500),
  count: between(0, 100),
};

/** Where no rule is given, nothing is negative or large enough to do harm. */
const USUAL: Record<string, z.ZodType> = { number: between(0, 10_000_000), string: text, boolean: z.boolean() };
const list = z.array(z.unknown()).max(1000);

/** Refuses an argument, or any part of it, that no app would send. */
export function checkArgument(owner: string, field: string, type: GraphQLInputType, value: unknown, place = field) {
  if (value === null || value === undefined) return;
  const named = getNamedType(type);
  if (Array.isArray(value)) {
    checked(list, value, place).forEach((each, i) => checkArgument(owner, field, named, each, `${place}.${i}`));
  } else if (isInputObjectType(named)) {
    const values = value as Record<string, unknown>;
    for (const inner of Object.values(named.getFields()))
      checkArgument(named.name, inner.name, inner.type, values[inner.name], `${place}.${inner.name}`);
  } else {
    checked(RULES[`${owner}.${field}`] ?? RULES[field] ?? USUAL[typeof value]!, value, place);
  }
}
