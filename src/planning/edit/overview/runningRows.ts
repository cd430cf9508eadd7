import { Ability, RaceTerrain, RunningModelVersion, TrainingMode, type UnitOfMeasurementV2 } from '@/api/enums';
import type { PlanOrder } from '@/running/plan/data/usePlan';
import { isC25KPlan } from '@/running/plan/rules/planIds';
import { getRaceTimeInfo } from '@/running/plan/rules/weeks';
import { mapTerrainsToRaceTerrainList } from '@/running/terrain/terrain';
import { type CalendarDay, parseDay } from '@/services/calendarDay';
import * as route from '@/services/routes';
import { strings } from '@/text';
import { dateToDaysOfWeek } from '@/text/calendar';
import { ABILITY_MAP, ESTIMATED_RACE_TIME_TYPE_MAP } from '@/text/constants/profile';
import { formatAppDateTimeStringUTC, LocalisedDateStyle } from '@/text/dates';
import { TRAINING_MODE_MAP } from '@/text/trainingModes';

import { mileageRangeOf } from '../../questionnaire/advanced/mileage';
import { wholeRange } from '../../questionnaire/dates/days';
import { daysText, knownDays, type SettingRow, shownRows, weekdayText } from './settingRows';
import { planEditOverviewScreenTestIDs } from './testIDs';

const texts = strings.planEditOverview;
const testIDs = planEditOverviewScreenTestIDs.optionSelectCards;

const USUAL_TERRAINS = [RaceTerrain.Flat, RaceTerrain.Moderate, RaceTerrain.Hilly];

const dateText = (day: CalendarDay) => formatAppDateTimeStringUTC(day, LocalisedDateStyle.LONG);

/** The order in the form that the edit screens take. */
function settingsOf(order: PlanOrder) {
  const { plan, planV2, updateLimits } = order;
  const activeWeekIndex = plan?.activeWeekIndex ?? 0;
  return {
    isV2: order.runningModelVersion === RunningModelVersion.V2,
    planId: order.planId,
    ability: order.runningAbility,
    runsPerWeek: Number(order.runsPerWeek) || undefined,
    raceDistance: planV2?.raceDistance,
    startDate: parseDay(order.startDate) ?? undefined,
    raceDate: parseDay(order.raceDate) ?? undefined,
    engineVersion: parseInt(order.engineVersion ?? '', 10) || undefined,
    activeWeekIndex,
    allowed: plan?.weeks?.[activeWeekIndex]?.allowedUpdates,
    isLimited: (kind: 'runningAbility' | 'raceTime' | 'schedule') =>
      !!(updateLimits?.timeLimit || updateLimits?.[kind]),
  };
}

/** What the newer model works a plan's load out from; nothing for the older, or while a part is missing. */
export function planLoadOf(order: PlanOrder) {
  const { isV2, ability, raceDistance, runsPerWeek, startDate, raceDate, engineVersion } = settingsOf(order);
  if (!isV2 || !ability || !raceDistance || !runsPerWeek || !startDate || !raceDate) return undefined;
  return {
    ability,
    raceDistance,
    runsPerWeek,
    existingTrainingMode: order.trainingMode ?? undefined,
    planStartDate: startDate,
    goalRaceDate: raceDate,
    engineVersion,
  };
}

/** How hard the plan is: ability, training mode, terrain and race time. */
export function effortRows(order: PlanOrder): SettingRow[] {
  const { isV2, planId, ability, allowed, isLimited } = settingsOf(order);
  const { terrain } = order;
  const load = planLoadOf(order);
  return shownRows([
    ability &&
      !isC25KPlan(planId) && {
        title: texts.runningAbility,
        value: ABILITY_MAP(ability),
        trackingEvent: { name: 'Edit Ability Pressed', properties: { ability: ABILITY_MAP(ability) } },
        testID: testIDs.runningAbility,
        isLimited: isLimited('runningAbility'),
        target: planId
          ? {
              route: route.ROUTE_ABILITY_PLAN_EDIT,
              params: { ability, planId, planAllowedAbilities: allowed?.runningAbility ?? undefined },
            }
          : undefined,
      },
    load &&
      ability !== Ability.Beginner && {
        title: strings.advancedPlanSettings.trainingMode,
        value: TRAINING_MODE_MAP(order.trainingMode ?? TrainingMode.Optimal),
        trackingEvent: { name: 'Plan Edit Training Mode Pressed' },
        target: { route: route.ROUTE_TRAINING_MODE_PLAN_EDIT, params: load },
      },
    isV2 &&
      terrain && {
        title: strings.advancedPlanSettings.terrain,
        value: terrain,
        trackingEvent: { name: 'Plan Edit Terrain Pressed' },
        target: {
          route: route.ROUTE_TERRAIN_PLAN_EDIT,
          params: {
            terrain,
            allowedTerrains: allowed?.terrain ? mapTerrainsToRaceTerrainList(allowed.terrain) : USUAL_TERRAINS,
          },
        },
      },
    raceTimeRow(order),
  ]);
}

function raceTimeRow(order: PlanOrder): SettingRow | undefined {
  const { estimatedRaceTime: raceTime, estimatedRaceTimeType: raceTimeType } = order;
  if (!raceTime || !raceTimeType) return undefined;
  const { planId, activeWeekIndex, isLimited } = settingsOf(order);
  const current = getRaceTimeInfo({ activeWeekIndex, weeks: order.plan?.weeks, estRaceTimeType: raceTimeType });
  const estimate = { estimatedRaceTime: current?.estRaceTime, estimatedRaceTimeType: current?.estRaceTimeType };
  return {
    title: current ? texts.currentEstimatedTime(isC25KPlan(planId)) : texts.estimatedTime,
    infoText: texts.timeOf(ESTIMATED_RACE_TIME_TYPE_MAP(raceTimeType)),
    value: current?.estRaceTime ?? raceTime,
    trackingEvent: { name: 'Edit Race Time Pressed' },
    testID: testIDs.estimatedTime,
    isLimited: isLimited('raceTime'),
    target: planId
      ? { route: route.ROUTE_CURRENT_RACE_TIME_PLAN_EDIT, params: { raceTime, raceTimeType, ...estimate, planId } }
      : undefined,
  };
}

/** When the runner runs: in the week, and from when to when. */
export function scheduleRows(order: PlanOrder): SettingRow[] {
  const { planId, ability, runsPerWeek, isLimited } = settingsOf(order);
  const { longRun } = order;
  const daysAvailable = knownDays(order.daysOfWeekRun);
  const week = ability && runsPerWeek ? { ability, runsPerWeek, ...existingRaceOf(order) } : undefined;

  return shownRows([
    runsPerWeek && {
      title: texts.runsPerWeek,
      value: String(runsPerWeek),
      trackingEvent: { name: 'Edit Runs Per Week Pressed', properties: { runsPerWeek } },
      testID: testIDs.runsPerWeek,
      target: week && planId ? { route: route.ROUTE_HOW_MANY_DAYS_PLAN_EDIT, params: { ...week, planId } } : undefined,
    },
    daysAvailable.length > 0 && {
      title: texts.available,
      value: daysText(daysAvailable),
      trackingEvent: { name: 'Edit Available Days Pressed', properties: { availableDays: daysAvailable.join() } },
      testID: testIDs.daysAvailable,
      target: week && { route: route.ROUTE_DAYS_AVAILABLE_PLAN_EDIT, params: week },
    },
    daysAvailable.length > 0 &&
      longRun && {
        title: texts.longRun,
        value: weekdayText(longRun),
        trackingEvent: { name: 'Edit Long Run Day Pressed', properties: { longRun } },
        testID: testIDs.longRun,
        target: week && { route: route.ROUTE_LONG_RUN_DAY_PLAN_EDIT, params: { ...week, daysAvailable } },
      },
    ...dateRows(order),
  ]).map((row) => ({ ...row, isLimited: isLimited('schedule') }));
}

const existingRaceOf = ({ raceDate, raceName, raceDay }: PlanOrder) => ({
  existingRaceDate: parseDay(raceDate) ?? undefined,
  existingRaceName: raceName || undefined,
  existingRaceDay: raceDay ?? undefined,
});

function dateRows(order: PlanOrder): SettingRow[] {
  const { isV2, planId, ability, raceDistance, startDate, raceDate, engineVersion, activeWeekIndex, allowed } =
    settingsOf(order);
  const length =
    planId && ability && startDate && raceDate && raceDistance
      ? {
          planId,
          ability,
          existingStartDate: startDate,
          existingEndDate: raceDate,
          distanceGoal: raceDistance,
          engineVersion,
          planLengthBounds: wholeRange(allowed?.planLength),
        }
      : undefined;
  const { min, max } = allowed?.planStartDate ?? {};
  const planStartDateBounds = wholeRange({ min: parseDay(min), max: parseDay(max) });
  const endTarget: route.RouteTarget | undefined = isV2
    ? length && { route: route.ROUTE_HOW_LONG_PLAN_PLAN_EDIT, params: length }
    : raceDayTarget(order);
  // Walk-runs have a last weekday, too, but no race on it.
  const end = raceDate ? dateText(raceDate) : endTarget && daysText(knownDays([order.raceDay]));

  return shownRows([
    isV2 &&
      startDate &&
      raceDate &&
      activeWeekIndex < 1 && {
        title: texts.startDate,
        value: dateText(startDate),
        trackingEvent: { name: 'Edit Plan Start Date Pressed' },
        testID: testIDs.startDate,
        target: length && { route: route.ROUTE_PLAN_START_DATE_PLAN_EDIT, params: { ...length, planStartDateBounds } },
      },
    end && {
      title: isV2 && !order.race ? texts.endDate : texts.raceDate,
      value: end,
      trackingEvent: { name: 'Edit Race Date Pressed' },
      testID: testIDs.raceDate,
      target: endTarget,
    },
  ]);
}

function raceDayTarget(order: PlanOrder): route.RouteTarget | undefined {
  const { runsPerWeek, startDate, raceDate } = settingsOf(order);
  const { longRun: longRunDay } = order;
  // A race may have been moved since its weekday was chosen.
  const raceDay = raceDate ? dateToDaysOfWeek(raceDate) : order.raceDay;
  const { planLength, raceDistName: raceDistanceName } = order.planV2 ?? {};
  const daysAvailable = knownDays(order.daysOfWeekRun);
  if (!raceDay || !raceDistanceName || !planLength || !runsPerWeek || !daysAvailable.length || !longRunDay) {
    return undefined;
  }
  const schedule = { startDate, planLength, runsPerWeek, daysAvailable, longRunDay, raceDistanceName };
  return {
    route: route.ROUTE_RACE_DAY_PLAN_EDIT,
    params: { ...schedule, ...existingRaceOf(order), existingRaceDay: raceDay },
  };
}

export function advancedSettingsTarget(order: PlanOrder, uom: UnitOfMeasurementV2): route.RouteTarget | undefined {
  const load = planLoadOf(order);
  const { allowed } = settingsOf(order);
  return (
    load && {
      route: route.ROUTE_ADVANCED_SETTINGS_PLAN_EDIT,
      params: {
        ...load,
        planAllowedCurrentLongestRun: mileageRangeOf(allowed?.currentLongestRun),
        planAllowedCurrentWeeklyMileage: mileageRangeOf(allowed?.currentWeeklyMileage),
        uom,
      },
    }
  );
}
