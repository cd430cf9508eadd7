import type { NativeStackScreenProps } from '@react-navigation/native-stack';

import { useGetPlansRaceDistQuery } from '@/api';
import { isC25KPlan } from '@/running/plan/rules/planIds';
import type { OnboardingParams } from '@/running/questions/answers';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { createCurrentRaceTimeOptions, getEstTimeTypeOptions } from '@/running/questions/raceTime';
import { RaceTimeRangeAlert } from '@/running/questions/RaceTimeRangeAlert';
import { TrackingEventType } from '@/services/analytics';
import { navigateToTarget } from '@/services/navigation';
import type { ROUTE_CURRENT_RACE_TIME_ONBOARDING, ROUTE_WHATS_YOUR_RACE_TIME, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { ESTIMATED_RACE_TIME_TYPE_MAP } from '@/text/constants/profile';

import { useOnboardingDefaults } from '../../useOnboardingDefaults';
import { withDefaults } from '../../withDefaults';
import { whatsYourRaceTimeScreenTestIDs } from '../testIDs';
import { afterRaceTime, afterRaceTimeV1 } from './afterRaceTime';
import { CurrentRaceTimeSelection } from './CurrentRaceTimeSelection';
import { useRaceTimeChoice } from './useRaceTimeChoice';

/** The current race time, for a plan of the catalogue. */
export function WhatsYourRaceTimeScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_WHATS_YOUR_RACE_TIME>) {
  const { defaultRunsPerWeek } = useOnboardingDefaults();
  const plan = useGetPlansRaceDistQuery().data?.plansV3?.find((each) => each?.id === params.planId);

  const next = (answer: RaceTimeAnswer) => {
    const target = afterRaceTimeV1({ ...params, ...answer }, defaultRunsPerWeek);
    if (target) navigateToTarget(navigation, target);
  };

  // The time picker takes its time once, and the plan tells which distances an earlier one can be of.
  return (
    <Question key={plan?.id} raceDistance={plan?.raceDistance} isC25k={isC25KPlan(params.planId)} onContinue={next} />
  );
}

/** The current race time, for a plan built to a distance. */
export function CurrentRaceTimeOnboardingScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_CURRENT_RACE_TIME_ONBOARDING>) {
  const next = (answer: RaceTimeAnswer) => navigateToTarget(navigation, afterRaceTime({ ...params, ...answer }));
  return <Question distanceGoal={params.distanceGoal} onContinue={next} />;
}

type RaceTimeAnswer = Pick<OnboardingParams, 'currentRaceTime' | 'currentRaceTimeType'>;

interface RaceTimeQuestionProps {
  /** Of the catalogue plan, in kilometres: it limits the distances on offer. */
  raceDistance?: number | null;
  distanceGoal?: number;
  isC25k?: boolean;
  onContinue: (answer: RaceTimeAnswer) => void;
}

function RaceTimeQuestion({ raceDistance, distanceGoal, isC25k, onContinue }: RaceTimeQuestionProps) {
  const { defaultCurrentRaceTime: time, defaultCurrentRaceTimeType: type } = useOnboardingDefaults();
  const { choice, isComplete, confirm, alert } = useRaceTimeChoice({
    time,
    type,
    isC25k,
    offered: getEstTimeTypeOptions(raceDistance),
  });

  const next = () => {
    const answer = confirm();
    if (answer)
      onContinue({ currentRaceTime: answer.time, currentRaceTimeType: ESTIMATED_RACE_TIME_TYPE_MAP(answer.type) });
  };

  return (
    <>
      <QuestionScreen
        testID={whatsYourRaceTimeScreenTestIDs.screen}
        button={{
          text: strings.whatsYourRaceTime.continueBtn,
          disabled: !isComplete,
          onPress: next,
          trackingEvent: { name: 'Whats Your Race Time Continue Pressed', type: TrackingEventType.EVENT },
        }}
      >
        {(footerButtonsHeight) => (
          <CurrentRaceTimeSelection
            {...choice}
            footerButtonsHeight={footerButtonsHeight}
            options={createCurrentRaceTimeOptions(raceDistance)}
            distanceGoal={distanceGoal}
            isC25k={isC25k}
          />
        )}
      </QuestionScreen>
      <RaceTimeRangeAlert {...alert} />
    </>
  );
}

// The plan that follows a finished one opens the questionnaire right here.
const Question = withDefaults(RaceTimeQuestion);
