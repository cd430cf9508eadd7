import type { NativeStackScreenProps } from '@react-navigation/native-stack';

import { useGetPlansRaceDistQuery } from '@/api';
import { PlanEditUpdateScreen, usePlanUpdate } from '@/running/order';
import { isC25KPlan } from '@/running/plan/rules/planIds';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { createCurrentRaceTimeOptions } from '@/running/questions/raceTime';
import { RaceTimeRangeAlert } from '@/running/questions/RaceTimeRangeAlert';
import { TrackingEventType } from '@/services/analytics';
import type { ROUTE_CURRENT_RACE_TIME_PLAN_EDIT, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { getSecondsFromTimeString, getTimeInSeconds } from '@/text/time';

import { CurrentRaceTimeSelection } from '../../questionnaire/profile/race-time/CurrentRaceTimeSelection';
import { useRaceTimeChoice } from '../../questionnaire/profile/race-time/useRaceTimeChoice';
import { whatsYourRaceTimeScreenTestIDs } from '../../questionnaire/profile/testIDs';

/** Starts on what the plan expects of the runner this week, which may be ahead of the time it was built on. */
export function CurrentRaceTimePlanEditScreen({
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_CURRENT_RACE_TIME_PLAN_EDIT>) {
  const planUpdate = usePlanUpdate();
  const raceDistance = useGetPlansRaceDistQuery().data?.getActiveOrderV2?.planV2?.raceDistance;
  const isC25k = isC25KPlan(params.planId);
  const { choice, isComplete, confirm, alert } = useRaceTimeChoice({
    time: params.estimatedRaceTime || params.raceTime,
    type: params.estimatedRaceTimeType ?? params.raceTimeType,
    isC25k,
  });

  const save = () => {
    const { type, hour, minute, second } = choice.raceTime;
    const isSameTime = getTimeInSeconds(hour, minute, second) === getSecondsFromTimeString(params.raceTime);
    if (isSameTime && type === params.raceTimeType) return planUpdate.leave();
    const answer = confirm();
    if (answer) void planUpdate.update({ estimatedRaceTimeType: answer.type, estimatedRaceTime: answer.time });
  };

  return (
    <PlanEditUpdateScreen planUpdate={planUpdate}>
      <QuestionScreen
        testID={whatsYourRaceTimeScreenTestIDs.screen}
        button={{
          text: strings.whatsYourRaceTime.updateBtn,
          disabled: !isComplete,
          loading: planUpdate.loading,
          onPress: save,
          trackingEvent: { name: 'Whats Your Race Time Update Pressed', type: TrackingEventType.EVENT },
        }}
      >
        {(footerButtonsHeight) => (
          <CurrentRaceTimeSelection
            {...choice}
            footerButtonsHeight={footerButtonsHeight}
            options={createCurrentRaceTimeOptions(raceDistance)}
            isC25k={isC25k}
            error={planUpdate.error}
            displayUpdateWarning
            displayAdditionalInfo
          />
        )}
      </QuestionScreen>
      <RaceTimeRangeAlert {...alert} />
    </PlanEditUpdateScreen>
  );
}
