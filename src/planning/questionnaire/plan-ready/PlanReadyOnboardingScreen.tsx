import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';

import { useGetPlanReadyOnboardingScreenQuery } from '@/api';
import { OnboardingTitle } from '@/running/questions/OnboardingTitle';
import { QuestionBody } from '@/running/questions/QuestionBody';
import { onboardingButtonTestIDs } from '@/running/questions/testIDs';
import { TrackingEventType } from '@/services/analytics';
import { useToday } from '@/services/hooks/useToday';
import { navigateTo } from '@/services/navigation';
import {
  ROUTE_ADVANCED_SETTINGS_ONBOARDING,
  type ROUTE_PLAN_READY_ONBOARDING,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';
import { getPlanLengthInWeeks } from '@/text/calendar';
import { getDefaultUom } from '@/text/units';
import { AppButton } from '@/ui/AppButton';
import { AppScreen } from '@/ui/AppScreen';
import { FooterButtons } from '@/ui/FooterButtons';
import { Icon } from '@/ui/Icon';
import { LoadedContent } from '@/ui/LoadedContent';
import { SPACING } from '@/ui/theme';
import { Toast } from '@/ui/Toast';

import { useEarlierSettings } from '../advanced/useEarlierSettings';
import { useSuggestedMileages } from '../advanced/useSuggestedMileages';
import { generateRaceDateLabel } from '../races/labels';
import { useOnboardingDefaults } from '../useOnboardingDefaults';
import { appendCopiedShareBullets, generateAdvancedPlanBullets, generateBullets } from './bullets';
import { NO_RACE, orderInputV2, withPresentStart } from './orderInput';
import {
  BulletList,
  CopiedPlanBox,
  GetStartedButton,
  OrderFailed,
  ParametersError,
  PlanHead,
  PlanReadyOnboardingScreenSkeletons,
  summaryStyles,
} from './summary';
import { useCreatePlan } from './useCreatePlan';

export const planReadyOnboardingScreenTestIDs = { screen: 'plan-ready-onboarding-screen' };

/** Sums up the answers, and orders the plan that the server builds from them. */
export function PlanReadyOnboardingScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_PLAN_READY_ONBOARDING>) {
  const texts = strings.yourPlanIsReady;
  const today = useToday();
  const answers = withPresentStart(useEarlierSettings(params), today);
  const { raceId, distanceGoal = 0, distanceGoalUnit, engineVersion, startDate, endDate, sharePlan } = answers;
  // Asked for now also so that the advanced settings open with their values.
  const suggested = useSuggestedMileages(answers);
  const { userFirstName } = useOnboardingDefaults();
  const { createPlan, isSending, hasFailed } = useCreatePlan();
  const [hasParametersError, setHasParametersError] = useState(false);
  const { data, loading, refetch } = useGetPlanReadyOnboardingScreenQuery({
    variables: {
      id: raceId || NO_RACE,
      planMetadataInput: { raceDistance: distanceGoal, uom: distanceGoalUnit, engineVersion },
    },
    // The server may call it an error that it finds no race, but the plan needs none.
    errorPolicy: 'all',
    notifyOnNetworkStatusChange: true,
  });

  const plan = data?.getPlanMetadata;
  const weeks = startDate && endDate && getPlanLengthInWeeks(endDate, startDate);
  // Beside what is copied, the runner sees which load of their own the plan begins with. One distance told changes both.
  const isLoadTold = answers.weeklyMileage !== undefined || answers.longestRun !== undefined;
  const load = { weeklyMileage: suggested.weeklyMileage?.default, longestRun: suggested.longestRun?.default };
  const assumed = generateAdvancedPlanBullets(sharePlan && !isLoadTold ? { ...answers, ...load } : answers);

  const onPressGetStarted = () => {
    setHasParametersError(distanceGoal <= 0);
    if (distanceGoal <= 0) Toast.show({ type: 'error', text1: strings.common.error });
    else if (plan) void createPlan(orderInputV2(answers, plan.id, userFirstName));
  };

  return (
    <AppScreen testID={planReadyOnboardingScreenTestIDs.screen}>
      {hasFailed ? (
        <OrderFailed onPressRefresh={onPressGetStarted} />
      ) : (
        <>
          <OnboardingTitle title={texts.title(userFirstName)} style={summaryStyles.title} />
          <LoadedContent
            data={plan}
            loading={loading}
            onPressRefresh={refetch}
            placeholder={<PlanReadyOnboardingScreenSkeletons />}
          >
            {({ id: planId, raceDistance }) => (
              <>
                <QuestionBody tabIndex={0} footerButtonsHeight={0} contentContainerStyle={summaryStyles.column}>
                  <PlanHead
                    plan={plan}
                    // The terrain as the runner has chosen it, which the answers below name too.
                    race={data?.getRace && { ...data.getRace, elevationProfile: answers.terrain }}
                    distance={
                      weeks
                        ? strings.common.planWeeksDistance(weeks, raceDistance, answers.uom ?? getDefaultUom())
                        : undefined
                    }
                    date={generateRaceDateLabel(endDate)}
                  />
                  {hasParametersError && <ParametersError />}
                  {sharePlan && (
                    <CopiedPlanBox owner={sharePlan.orderOwnerName} bullets={appendCopiedShareBullets(answers)} />
                  )}
                  <BulletList title={texts.tagline} bullets={generateBullets(answers, today)} />
                  {assumed.length > 0 && <BulletList title={texts.advancedBulletsTitle} bullets={assumed} />}
                </QuestionBody>
                <FooterButtons
                  style={summaryStyles.footer}
                  row1={<GetStartedButton planId={planId} loading={isSending} onPress={onPressGetStarted} />}
                  row2={
                    <AppButton
                      type="text"
                      testID={onboardingButtonTestIDs.button.advancedOptions}
                      disabled={isSending}
                      iconLeft={<Icon name="sliders" size={SPACING.s20} />}
                      onPress={() => navigateTo(navigation, ROUTE_ADVANCED_SETTINGS_ONBOARDING, answers)}
                      trackingEvent={{
                        name: 'Plan Advanced Settings Pressed',
                        type: TrackingEventType.LOG,
                        properties: { planId },
                      }}
                    >
                      {texts.advancedOptions}
                    </AppButton>
                  }
                />
              </>
            )}
          </LoadedContent>
        </>
      )}
    </AppScreen>
  );
}
