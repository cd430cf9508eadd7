import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';

import { useUpdateMobilityPilatesMutation } from '@/api';
import type { DaysOfWeek } from '@/api/enums';
import { PlanEditUpdateScreen, usePlanChange } from '@/running/order';
import { ErrorMessage } from '@/running/questions/ErrorMessage';
import { OnboardingTitle } from '@/running/questions/OnboardingTitle';
import { PlanUpdateWarningLabel } from '@/running/questions/PlanUpdateWarningLabel';
import { QuestionBody } from '@/running/questions/QuestionBody';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import {
  ROUTE_PLAN_EDIT_WHAT_MOBILITY_PILATES_DAYS,
  type ROUTE_WHAT_MOBILITY_PILATES_DAYS,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';
import { DAYS_OF_WEEK_MAP, WEEKDAYS } from '@/text/constants/days';
import { AppRadioGroup } from '@/ui/AppRadioGroup';
import { AppText } from '@/ui/AppText';
import { SPACING, useThemeColors } from '@/ui/theme';

import { leaveForPlanSettings } from './PlanEditStackCloseButton';

const OPTIONS = WEEKDAYS.map((value) => ({ value, label: `${DAYS_OF_WEEK_MAP[value]}s` }));

/** Puts the weekly mobility or pilates class on a day: a new one, or the one that the plan has. */
export function WhatMobilityPilatesDaysScreen({
  navigation,
  route,
}: NativeStackScreenProps<
  RouteParams,
  typeof ROUTE_WHAT_MOBILITY_PILATES_DAYS | typeof ROUTE_PLAN_EDIT_WHAT_MOBILITY_PILATES_DAYS
>) {
  const { params } = route;
  const { workoutType } = params;
  const isEdit = route.name === ROUTE_PLAN_EDIT_WHAT_MOBILITY_PILATES_DAYS;

  const colors = useThemeColors();
  const texts = strings.mobilityPilatesWhatDays;
  const [dayOfWeek, setDayOfWeek] = useState('selectedDays' in params ? params.selectedDays : undefined);
  const [updateClass] = useUpdateMobilityPilatesMutation();
  const planUpdate = usePlanChange(
    async (day: DaysOfWeek) =>
      (await updateClass({ variables: { input: { dayOfWeek: day, workoutType } } })).data?.updateMobilityPilates,
    { customBackNavigation: () => leaveForPlanSettings(navigation) },
  );

  return (
    <PlanEditUpdateScreen planUpdate={planUpdate}>
      <QuestionScreen
        button={{
          text: isEdit ? strings.whatStrengthDays.updateBtn : strings.whatStrengthDays.continueBtn,
          disabled: !dayOfWeek,
          loading: planUpdate.loading,
          onPress: () => dayOfWeek && planUpdate.update(dayOfWeek),
          trackingEvent: { name: 'What Mobility/Pilates Day Of Week Continue Pressed' },
        }}
      >
        {(footerButtonsHeight) => (
          <QuestionBody footerButtonsHeight={footerButtonsHeight} error={planUpdate.error} separator>
            <OnboardingTitle title={texts.title(workoutType)} style={{ marginBottom: SPACING.s8 }} />
            <AppText type="bodySm">{texts.description(workoutType)}</AppText>
            <AppText color={colors.burntSienna} style={{ marginVertical: SPACING.s12 }}>
              {dayOfWeek ? '' : texts.mustSelectDay}
            </AppText>
            <ErrorMessage error={planUpdate.error} />
            <AppRadioGroup
              trackingId="What Mobility/Pilates Days"
              stack={false}
              options={OPTIONS}
              value={dayOfWeek}
              setValue={setDayOfWeek}
            />
            {isEdit && <PlanUpdateWarningLabel />}
          </QuestionBody>
        )}
      </QuestionScreen>
    </PlanEditUpdateScreen>
  );
}
