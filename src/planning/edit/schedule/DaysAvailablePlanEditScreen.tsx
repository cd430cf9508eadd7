import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';

import { useGetWhatDaysDataQuery } from '@/api';
import type { DaysOfWeek } from '@/api/enums';
import { PlanEditUpdateScreen } from '@/running/order';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { sortDaysOfWeek } from '@/running/questions/sortDaysOfWeek';
import { TrackingEventType } from '@/services/analytics';
import type { ROUTE_DAYS_AVAILABLE_PLAN_EDIT, RouteParams } from '@/services/routes';
import { strings } from '@/text';

import { createDaysAvailableOptions } from '../../questionnaire/schedule/dayOptions';
import { DaysAvailableSelection } from '../../questionnaire/schedule/DaysAvailableSelection';
import { whatDaysScreenTestIDs } from '../../questionnaire/schedule/testIDs';
import { useScheduleEdit } from './useScheduleEdit';

export function DaysAvailablePlanEditScreen({
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_DAYS_AVAILABLE_PLAN_EDIT>) {
  const { ability, runsPerWeek } = params;
  const currentDays = useGetWhatDaysDataQuery().data?.getActiveOrderV2?.daysOfWeekRun;
  const [ticked, setTicked] = useState<DaysOfWeek[]>();
  const days = ticked ?? sortDaysOfWeek(currentDays ?? []);
  const { planUpdate, submit, misfit } = useScheduleEdit({ ability, runsPerWeek, days: ticked });

  return (
    <PlanEditUpdateScreen planUpdate={planUpdate}>
      <QuestionScreen
        testID={whatDaysScreenTestIDs.screen}
        button={{
          text: misfit === 'longRun' ? strings.whatDays.continueBtn : strings.whatDays.updateBtn,
          disabled: days.length < runsPerWeek,
          loading: planUpdate.loading,
          onPress: submit,
          trackingEvent: { name: 'What Day Of Week Continue Pressed', type: TrackingEventType.EVENT },
        }}
      >
        {(footerButtonsHeight) => (
          <DaysAvailableSelection
            footerButtonsHeight={footerButtonsHeight}
            options={createDaysAvailableOptions()}
            runsPerWeek={runsPerWeek}
            daysArray={days}
            setDaysArray={setTicked}
            error={planUpdate.error}
            displayUpdateWarning
          />
        )}
      </QuestionScreen>
    </PlanEditUpdateScreen>
  );
}
