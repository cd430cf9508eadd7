/*
 * Asks which ultra distance the runner wants, and chooses between two ways of getting a plan. The
 * shortest distance goes on to the terrain question as a distance for the engine, provided the
 * feature flag is on. Otherwise the id of a ready plan goes to the question about running ability.
 * The first option is chosen from the start, so the button never needs disabling.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';

import { Goal } from '@/api/enums';
import { OnboardingTitle } from '@/running/questions/OnboardingTitle';
import { QuestionBody } from '@/running/questions/QuestionBody';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { useAnswer } from '@/running/questions/useAnswer';
import { TrackingEventType } from '@/services/analytics';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { navigateTo } from '@/services/navigation';
import {
  ROUTE_TERRAIN_ONBOARDING,
  type ROUTE_WHAT_ULTRA_GOAL,
  ROUTE_WHATS_YOUR_RUNNING_ABILITY,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';
import { AppRadioGroup } from '@/ui/AppRadioGroup';

import { useEngineVersion } from '../useEngineVersion';
import { fixedDistanceGoal } from './distanceGoal';

const texts = strings.whatUltraGoal;

/**
 * The values leave this screen as planId, so they have to match the ids of the plans exactly. They
 * serve as test ids and in tracking as well.
 */
const ULTRA_PLANS = {
  fiftyK: 'SIXTEEN_WEEK_50K',
  oneHundredK: 'SIXTEEN_WEEK_100K',
  oneHundredTenK: 'SIXTEEN_WEEK_110K',
  twoHundredTwentyK: 'SIXTEEN_WEEK_220K',
};

/**
 * The list of keys fixes the order on the screen. Each key must exist both in the texts and in
 * ULTRA_PLANS, which the const assertion lets the compiler check.
 */
const generateUltraGoalSelection = () =>
  (['fiftyK', 'oneHundredK', 'oneHundredTenK', 'twoHundredTwentyK'] as const).map((key) => ({
    label: texts.options[key],
    value: ULTRA_PLANS[key],
    testID: ULTRA_PLANS[key],
  }));

/** The newer engine builds plans of up to 50 km; the longer ones come from the catalogue. */
export function WhatUltraGoalScreen({ navigation }: NativeStackScreenProps<RouteParams, typeof ROUTE_WHAT_ULTRA_GOAL>) {
  const { evaluate } = useFeatureFlags();
  const engineVersion = useEngineVersion();
  const [planId, setPlanId] = useAnswer('ultra', ULTRA_PLANS.fiftyK);

  const goOn = () => {
    // Both conditions are needed: 'SIXTEEN_WEEK_100K' takes the other branch even with the flag
    // on, and so does the 50K plan with the flag off.
    if (evaluate({ flag: FeatureFlag.RUNNING_MODEL_V2 }) && planId === ULTRA_PLANS.fiftyK) {
      // No planId is sent here. The distance in kilometres and its unit take its place.
      navigateTo(navigation, ROUTE_TERRAIN_ONBOARDING, { engineVersion, ...fixedDistanceGoal(Goal.Ultra) });
    } else navigateTo(navigation, ROUTE_WHATS_YOUR_RUNNING_ABILITY, { planId, goal: Goal.Ultra });
  };

  return (
    <QuestionScreen
      button={{
        text: texts.continueBtn,
        onPress: goOn,
        trackingEvent: {
          name: 'What Ultra Goal Continue Pressed',
          type: TrackingEventType.EVENT,
          properties: { planId },
        },
      }}
    >
      {(footerButtonsHeight) => (
        <QuestionBody footerButtonsHeight={footerButtonsHeight}>
          <OnboardingTitle title={texts.title} subtitle={texts.subtitle} />
          <AppRadioGroup
            options={generateUltraGoalSelection()}
            value={planId}
            setValue={setPlanId}
            trackingId="UltraGoal"
            buttonPosition="left"
            stack={false}
          />
        </QuestionBody>
      )}
    </QuestionScreen>
  );
}
