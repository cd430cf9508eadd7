import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';

import { useGetRaceQuery, useGetYourPlanIsReadyScreenDataQuery } from '@/api';
import { OnboardingTitle } from '@/running/questions/OnboardingTitle';
import { QuestionBody } from '@/running/questions/QuestionBody';
import { logger } from '@/services/logger';
import type { ROUTE_YOUR_PLAN_IS_READY_V2, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { AppScreen } from '@/ui/AppScreen';
import { FooterButtons } from '@/ui/FooterButtons';
import { LoadFailed } from '@/ui/LoadedContent';

import { generateRaceDateLabel } from '../races/labels';
import { useOnboardingDefaults } from '../useOnboardingDefaults';
import { catalogueBullets } from './bullets';
import { NO_RACE, orderInputV1 } from './orderInput';
import {
  BulletList,
  CopiedPlanBox,
  GetStartedButton,
  OrderFailed,
  ParametersError,
  PlanHead,
  summaryStyles,
} from './summary';
import { useCreatePlan } from './useCreatePlan';

export const yourPlanIsReadyScreenV2TestIDs = { screen: 'your-plan-is-ready-screen-v2' };

/** Sums up the answers, and orders the chosen plan of the catalogue. */
export function YourPlanIsReadyScreenV2({
  route: { params: answers },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_YOUR_PLAN_IS_READY_V2>) {
  const texts = strings.yourPlanIsReady;
  const { planId, raceId, raceDate, sharePlan } = answers;
  const { userFirstName } = useOnboardingDefaults();
  const { createPlan, isSending, hasFailed } = useCreatePlan();
  const [hasParametersError, setHasParametersError] = useState(false);
  const { data, loading, refetch } = useGetYourPlanIsReadyScreenDataQuery({ notifyOnNetworkStatusChange: true });
  const race = useGetRaceQuery({ variables: { id: raceId || NO_RACE } }).data?.getRace;

  const plan = data?.plansV3?.find((each) => each?.id === planId);
  const bullets = catalogueBullets(answers);

  const onPressGetStarted = () => {
    setHasParametersError(!plan?.shortPlanName);
    if (plan?.shortPlanName) void createPlan(orderInputV1(answers, plan.id, userFirstName));
    else logger.error('User missing parameters', { planId, missing: plan ? 'shortPlanName' : 'plan' });
  };

  const failure = hasFailed ? (
    <OrderFailed onPressRefresh={onPressGetStarted} />
  ) : (
    !data && !loading && <LoadFailed onPressRefresh={refetch} />
  );

  return (
    <AppScreen testID={yourPlanIsReadyScreenV2TestIDs.screen}>
      {failure || (
        <>
          <OnboardingTitle title={texts.title(userFirstName)} style={summaryStyles.title} />
          <QuestionBody tabIndex={0} footerButtonsHeight={0} contentContainerStyle={summaryStyles.column}>
            <PlanHead
              plan={plan}
              race={race}
              // Empty texts, or the race's own distance and date would pass for the plan's.
              distance={plan ? strings.common.weeksDistance(plan.planLength, plan.raceDistance) : ''}
              date={generateRaceDateLabel(raceDate) ?? ''}
            />
            {sharePlan && <CopiedPlanBox owner={sharePlan.orderOwnerName} bullets={bullets.copied} />}
            <BulletList title={texts.tagline} bullets={bullets.own} />
            {hasParametersError && <ParametersError />}
          </QuestionBody>
          <FooterButtons
            style={summaryStyles.footer}
            row1={<GetStartedButton planId={plan?.id} loading={isSending} onPress={onPressGetStarted} />}
          />
        </>
      )}
    </AppScreen>
  );
}
