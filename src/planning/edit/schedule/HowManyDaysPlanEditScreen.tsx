import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';

import { PlanEditUpdateScreen } from '@/running/order';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { TrackingEventType } from '@/services/analytics';
import type { ROUTE_HOW_MANY_DAYS_PLAN_EDIT, RouteParams } from '@/services/routes';
import { strings } from '@/text';

import { createHowManyDaysOptions } from '../../questionnaire/schedule/dayOptions';
import { calculateInitialDays, getNumberOfDays } from '../../questionnaire/schedule/getNumberOfDays';
import { HowManyDaysSelection } from '../../questionnaire/schedule/HowManyDaysSelection';
import { howManyDaysScreenTestIDs } from '../../questionnaire/schedule/testIDs';
import { useScheduleEdit } from './useScheduleEdit';

export function HowManyDaysPlanEditScreen({
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_HOW_MANY_DAYS_PLAN_EDIT>) {
  const allowed = getNumberOfDays(params);
  const [days, setDays] = useState(calculateInitialDays(params.runsPerWeek, allowed));
  const { planUpdate, submit, misfit } = useScheduleEdit({ ability: params.ability, runsPerWeek: days });

  return (
    <PlanEditUpdateScreen planUpdate={planUpdate}>
      <QuestionScreen
        testID={howManyDaysScreenTestIDs.screen}
        button={{
          text: misfit ? strings.howManyDays.continueBtn : strings.howManyDays.updateBtn,
          disabled: !allowed.includes(days),
          loading: planUpdate.loading,
          onPress: submit,
          trackingEvent: {
            name: 'How Many Days Continue Pressed',
            type: TrackingEventType.EVENT,
            properties: { days },
          },
        }}
      >
        {(footerButtonsHeight) => (
          <HowManyDaysSelection
            footerButtonsHeight={footerButtonsHeight}
            options={createHowManyDaysOptions(allowed)}
            days={days}
            setDays={setDays}
            error={planUpdate.error}
            displayUpdateWarning
          />
        )}
      </QuestionScreen>
    </PlanEditUpdateScreen>
  );
}
