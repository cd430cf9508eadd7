import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';

import type { DaysOfWeek } from '@/api/enums';
import { PlanEditUpdateScreen } from '@/running/order';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { TrackingEventType } from '@/services/analytics';
import type { ROUTE_LONG_RUN_DAY_PLAN_EDIT, RouteParams } from '@/services/routes';
import { strings } from '@/text';

import { createLongRunDayOptions, determineInitialLongRunDay } from '../../questionnaire/schedule/dayOptions';
import { LongRunDaySelection } from '../../questionnaire/schedule/LongRunDaySelection';
import { whenLongRunScreenTestIDs } from '../../questionnaire/schedule/testIDs';
import { useOnboardingDefaults } from '../../questionnaire/useOnboardingDefaults';
import { useScheduleEdit } from './useScheduleEdit';
import { raceOf, weekOf } from './week';

export function LongRunDayPlanEditScreen({
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_LONG_RUN_DAY_PLAN_EDIT>) {
  const { ability, runsPerWeek, daysAvailable, existingRaceDay, existingRaceDate } = params;
  const { defaultLongRunDay } = useOnboardingDefaults();
  const options = createLongRunDayOptions(daysAvailable);
  const [picked, setPicked] = useState<DaysOfWeek>();
  const offered = options.map(({ value }) => value);
  // The days change when another phone has taken some away.
  const day = [picked, defaultLongRunDay].find((each) => determineInitialLongRunDay(each, offered));
  const { planUpdate, submit } = useScheduleEdit(
    { ability, runsPerWeek, days: daysAvailable, longRun: day },
    (order) => ({
      runningAbility: order.runningAbility ?? ability,
      ...weekOf(order),
      ...((existingRaceDay ?? existingRaceDate) && raceOf(order)),
    }),
  );

  return (
    <PlanEditUpdateScreen planUpdate={planUpdate}>
      <QuestionScreen
        testID={whenLongRunScreenTestIDs.screen}
        button={{
          text: strings.whenLongRun.updateBtn,
          disabled: !day,
          loading: planUpdate.loading,
          onPress: submit,
          trackingEvent: { name: 'When Long Run Update Pressed', type: TrackingEventType.EVENT, properties: { day } },
        }}
      >
        {(footerButtonsHeight) => (
          <LongRunDaySelection
            footerButtonsHeight={footerButtonsHeight}
            options={options}
            longRun={day}
            setLongRun={setPicked}
            error={planUpdate.error}
            displayUpdateWarning
          />
        )}
      </QuestionScreen>
    </PlanEditUpdateScreen>
  );
}
