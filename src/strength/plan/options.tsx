import { type DaysOfWeek, type EquipmentType, StrengthAbility, StrengthGoal } from '@/api/enums';
import type { IconRadioOption } from '@/running/questions/CustomIconRadioGroup';
import { LevelIcon } from '@/running/questions/levelIcons';
import { SUPPORTED_EQUIPMENT } from '@/running/workout/equipment';
import { strings } from '@/text';
import { DAYS_OF_WEEK_MAP, WEEKDAYS } from '@/text/constants/days';
import { EQUIPMENT_MAP } from '@/text/constants/profile';
import type { AppRadioOption } from '@/ui/AppRadioGroup';
import { COLORS_V2, type Themes } from '@/ui/theme';

import {
  howLongStrengthSessionsTestIDs,
  howManyStrengthDaysScreenTestIDs,
  whatEquipmentScreenTestIDs,
  whatsStrengthGoalScreenTestIDs,
  whatStrengthDaysScreenTestIDs,
  whatsYourStrengthAbilityScreenTestIDs,
} from './testIDs';

export function generateStrengthAbilityOptions(theme: Themes): IconRadioOption<StrengthAbility>[] {
  const texts = strings.whatsYourStrengthAbility;
  const { abilities } = whatsYourStrengthAbilityScreenTestIDs;
  const icon = (stripes: number) => <LevelIcon stripes={stripes} color={COLORS_V2[theme].shuttleGrey.porcelain} />;
  return [
    {
      value: StrengthAbility.Beginner,
      title: texts.beginnerTitle,
      description: texts.beginnerDescription,
      icon: icon(1),
      testID: abilities.beginner,
    },
    {
      value: StrengthAbility.Intermediate,
      title: texts.intermediateTitle,
      description: texts.intermediateDescription,
      icon: icon(2),
      testID: abilities.intermediate,
    },
    {
      value: StrengthAbility.Advanced,
      title: texts.advancedTitle,
      description: texts.advancedDescription,
      icon: icon(3),
      testID: abilities.advanced,
    },
  ];
}

export const generateStrengthGoalOptions = (): AppRadioOption<StrengthGoal>[] =>
  [StrengthGoal.RunningFocus, StrengthGoal.AllRoundStrength].map((value) => ({
    value,
    label: strings.whatsStrengthGoal.optionLabel(value),
    info: strings.whatsStrengthGoal.optionSubtitle(value),
    testID: whatsStrengthGoalScreenTestIDs.goals[value],
  }));

/** The values are minutes as text, as the server wants them. */
export function generateStrengthSessionLengthOptions(): AppRadioOption<string>[] {
  const { optionLabel, shortOnTime, popular, recommended } = strings.howLongStrength;
  const infos = { 30: shortOnTime, 45: popular, 60: recommended };
  return ([30, 45, 60] as const).map((minutes) => ({
    value: String(minutes),
    label: optionLabel(minutes),
    info: infos[minutes],
    testID: howLongStrengthSessionsTestIDs.durations[minutes],
  }));
}

export const generateStrengthHowManyDaysOptions = (): AppRadioOption<number>[] =>
  ([1, 2, 3, 4] as const).map((value) => ({
    value,
    label: strings.howManyStrengthDays.optionLabel(value),
    testID: howManyStrengthDaysScreenTestIDs.numberOfDays[value],
  }));

export const generateStrengthDaysAvailableOptions = (): AppRadioOption<DaysOfWeek>[] =>
  WEEKDAYS.map((value) => ({
    value,
    label: `${DAYS_OF_WEEK_MAP[value]}s`,
    testID: whatStrengthDaysScreenTestIDs.daysOfWeek[value],
  }));

/** Everybody has these, or finds them at any gym that has the rest. */
const NOT_ASKED_FOR: readonly EquipmentType[] = ['BW', 'STEP', 'MACHINE'];

export const generateStrengthEquipmentOptions = (): AppRadioOption<EquipmentType>[] =>
  SUPPORTED_EQUIPMENT.filter((value) => !NOT_ASKED_FOR.includes(value)).map((value) => ({
    value,
    label: EQUIPMENT_MAP(value),
    testID: whatEquipmentScreenTestIDs.equipment[value],
  }));
