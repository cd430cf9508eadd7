import { StrengthGoal } from '@/api/enums';
import type { PlanOrder } from '@/running/plan/data/usePlan';
import { DEFAULT_STRENGTH_TIME_AVAILABLE } from '@/running/plan/rules/constants';
import * as route from '@/services/routes';
import { strings } from '@/text';
import { ABILITY_MAP, EQUIPMENT_MAP } from '@/text/constants/profile';

import { daysText, knownDays, type SettingRow, shownRows } from './settingRows';
import { strengthPlanManagementTableTestIDs } from './testIDs';

const texts = strings.planEditOverview;
const testIDs = strengthPlanManagementTableTestIDs.rows;

/** No limit applies to any of them. */
export function strengthRows(order: PlanOrder): SettingRow[] {
  const { strengthAbility: ability, sessionsPerWeek, equipmentAvailable } = order;
  const goal = order.strengthGoal ?? StrengthGoal.RunningFocus;
  const timeAvailable = order.strengthTimeAvailable || DEFAULT_STRENGTH_TIME_AVAILABLE;
  const daysAvailable = knownDays(order.strengthDaysAvailable);
  const week = sessionsPerWeek ? { timeAvailable, sessionsPerWeek, daysAvailable } : undefined;

  return shownRows([
    ability && {
      title: texts.strengthAbility,
      value: ABILITY_MAP(ability),
      trackingEvent: { name: 'Edit Strength Ability Pressed', properties: { ability: ABILITY_MAP(ability) } },
      testID: testIDs.strengthAbility,
      target: { route: route.ROUTE_PLAN_EDIT_STRENGTH_ABILITY, params: { ability } },
    },
    ability && {
      title: texts.strengthGoal,
      value: texts.strengthGoalContent(goal),
      trackingEvent: { name: 'Edit Strength Goal Pressed' },
      testID: testIDs.strengthGoal,
      target: { route: route.ROUTE_PLAN_EDIT_WHATS_STRENGTH_GOAL, params: { goal } },
    },
    week && {
      title: texts.strengthTimeAvailable,
      value: texts.strengthTimeAvailableContent(timeAvailable),
      trackingEvent: { name: 'Edit Strength Time Available Pressed' },
      testID: testIDs.sessionLength,
      target: { route: route.ROUTE_PLAN_EDIT_HOW_LONG_STRENGTH_SESSIONS, params: week },
    },
    week && {
      title: texts.sessionsPerWeek,
      value: String(sessionsPerWeek),
      trackingEvent: { name: 'Edit Strength Schedule Pressed' },
      testID: testIDs.sessionsPerWeek,
      target: { route: route.ROUTE_PLAN_EDIT_HOW_MANY_STRENGTH_DAYS, params: week },
    },
    daysAvailable.length > 0 && {
      title: texts.available,
      value: daysText(daysAvailable),
      trackingEvent: { name: 'Edit Strength Schedule Pressed' },
      testID: testIDs.daysAvailable,
      target: week && { route: route.ROUTE_PLAN_EDIT_WHAT_STRENGTH_DAYS, params: week },
    },
    equipmentAvailable && {
      title: texts.equipment,
      value: equipmentAvailable.map(EQUIPMENT_MAP).filter(Boolean).join(', ') || texts.none,
      trackingEvent: { name: 'Edit Equipment Pressed' },
      testID: testIDs.equipment,
      target: { route: route.ROUTE_PLAN_EDIT_WHAT_EQUIPMENT, params: { equipmentAvailable } },
    },
  ]);
}
