import type { NativeStackScreenProps } from '@react-navigation/native-stack';

import { type DaysOfWeek, type EquipmentType, type StrengthAbility, StrengthGoal } from '@/api/enums';
import { PlanEditUpdateScreen } from '@/running/order';
import { DEFAULT_STRENGTH_TIME_AVAILABLE } from '@/running/plan/rules/constants';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { sortDaysOfWeek } from '@/running/questions/sortDaysOfWeek';
import { useAnswer } from '@/running/questions/useAnswer';
import { logger } from '@/services/logger';
import { navigateTo, navigationGoBackDeepLink } from '@/services/navigation';
import * as route from '@/services/routes';
import { strings } from '@/text';
import { useTheme } from '@/ui/theme';

import {
  generateStrengthAbilityOptions,
  generateStrengthDaysAvailableOptions,
  generateStrengthEquipmentOptions,
  generateStrengthGoalOptions,
  generateStrengthHowManyDaysOptions,
  generateStrengthSessionLengthOptions,
} from './options';
import {
  StrengthAbilitySelection,
  StrengthDaysAvailableSelection,
  StrengthEquipmentSelection,
  StrengthGoalSelection,
  StrengthHowManyDaysSelection,
  StrengthSessionLengthSelection,
} from './selections';
import * as testIDs from './testIDs';
import { useStrengthUpdate } from './useStrengthUpdate';

// The questions that add strength training to the plan, in their order.

type Props<Name extends route.RouteName> = NativeStackScreenProps<route.RouteParams, Name>;

export function StrengthAbilityOnboardingScreen({ navigation }: Props<typeof route.ROUTE_STRENGTH_ABILITY_ONBOARDING>) {
  const [ability, setAbility] = useAnswer<StrengthAbility | undefined>('strengthAbility', undefined);
  const options = generateStrengthAbilityOptions(useTheme());
  return (
    <QuestionScreen
      button={{
        text: strings.whatsYourStrengthAbility.continueBtn,
        testID: testIDs.whatsYourStrengthAbilityScreenTestIDs.continue,
        disabled: !ability,
        onPress: () => ability && navigateTo(navigation, route.ROUTE_STRENGTH_GOAL_ONBOARDING, { ability }),
        trackingEvent: { name: 'Whats Your Strength Ability Continue Pressed', properties: { ability } },
      }}
    >
      {(footerButtonsHeight) => <StrengthAbilitySelection {...{ footerButtonsHeight, options, ability, setAbility }} />}
    </QuestionScreen>
  );
}

export function StrengthGoalOnboardingScreen({
  navigation,
  route: { params },
}: Props<typeof route.ROUTE_STRENGTH_GOAL_ONBOARDING>) {
  const [goal, setGoal] = useAnswer<StrengthGoal>('strengthGoal', StrengthGoal.RunningFocus);
  return (
    <QuestionScreen
      button={{
        text: strings.whatsStrengthGoal.continueBtn,
        testID: testIDs.whatsStrengthGoalScreenTestIDs.continue,
        onPress: () => navigateTo(navigation, route.ROUTE_STRENGTH_SESSION_LENGTH_ONBOARDING, { ...params, goal }),
        trackingEvent: { name: 'What Strength Goal Continue Pressed', properties: { goal } },
      }}
    >
      {(footerButtonsHeight) => (
        <StrengthGoalSelection {...{ footerButtonsHeight, goal, setGoal }} options={generateStrengthGoalOptions()} />
      )}
    </QuestionScreen>
  );
}

export function StrengthSessionLengthOnboardingScreen({
  navigation,
  route: { params },
}: Props<typeof route.ROUTE_STRENGTH_SESSION_LENGTH_ONBOARDING>) {
  const [sessionLength, setSessionLength] = useAnswer('strengthLength', DEFAULT_STRENGTH_TIME_AVAILABLE);
  return (
    <QuestionScreen
      button={{
        text: strings.howLongStrength.continueBtn,
        testID: testIDs.howLongStrengthSessionsTestIDs.continue,
        onPress: () =>
          navigateTo(navigation, route.ROUTE_STRENGTH_HOW_MANY_DAYS_ONBOARDING, { ...params, sessionLength }),
        trackingEvent: { name: 'How Long Strength Sessions Continue Pressed', properties: { sessionLength } },
      }}
    >
      {(footerButtonsHeight) => (
        <StrengthSessionLengthSelection
          {...{ footerButtonsHeight, sessionLength, setSessionLength }}
          options={generateStrengthSessionLengthOptions()}
        />
      )}
    </QuestionScreen>
  );
}

export function StrengthHowManyDaysOnboardingScreen({
  navigation,
  route: { params },
}: Props<typeof route.ROUTE_STRENGTH_HOW_MANY_DAYS_ONBOARDING>) {
  const [numberOfDays, setNumberOfDays] = useAnswer<number | undefined>('strengthSessions', undefined);
  const goOn = () =>
    numberOfDays && navigateTo(navigation, route.ROUTE_STRENGTH_DAYS_AVAILABLE_ONBOARDING, { ...params, numberOfDays });
  return (
    <QuestionScreen
      button={{
        text: strings.howManyStrengthDays.continueBtn,
        testID: testIDs.howManyStrengthDaysScreenTestIDs.continue,
        disabled: !numberOfDays,
        onPress: goOn,
        trackingEvent: { name: 'How Many Strength Days Continue Pressed', properties: { numberOfDays } },
      }}
    >
      {(footerButtonsHeight) => (
        <StrengthHowManyDaysSelection
          {...{ footerButtonsHeight, numberOfDays, setNumberOfDays }}
          options={generateStrengthHowManyDaysOptions()}
        />
      )}
    </QuestionScreen>
  );
}

export function StrengthDaysAvailableOnboardingScreen({
  navigation,
  route: { params },
}: Props<typeof route.ROUTE_STRENGTH_DAYS_AVAILABLE_ONBOARDING>) {
  const [days, setDays] = useAnswer<DaysOfWeek[]>('strengthDays', []);
  const goOn = () =>
    navigateTo(navigation, route.ROUTE_STRENGTH_EQUIPMENT_ONBOARDING, {
      ...params,
      daysAvailable: sortDaysOfWeek(days),
    });
  return (
    <QuestionScreen
      button={{
        text: strings.whatStrengthDays.continueBtn,
        testID: testIDs.whatStrengthDaysScreenTestIDs.continue,
        disabled: days.length < params.numberOfDays,
        onPress: goOn,
        trackingEvent: { name: 'What Strength Day Of Week Continue Pressed' },
      }}
    >
      {(footerButtonsHeight) => (
        <StrengthDaysAvailableSelection
          footerButtonsHeight={footerButtonsHeight}
          options={generateStrengthDaysAvailableOptions()}
          numberOfDays={params.numberOfDays}
          daysAvailable={days}
          setDaysAvailable={setDays}
        />
      )}
    </QuestionScreen>
  );
}

/** Sends all the answers, waits for the new plan and leaves the questionnaire. */
export function StrengthEquipmentOnboardingScreen({
  navigation,
  route: { params },
}: Props<typeof route.ROUTE_STRENGTH_EQUIPMENT_ONBOARDING>) {
  const [equipment, setEquipment] = useAnswer<EquipmentType[]>('strengthEquipment', []);
  const planUpdate = useStrengthUpdate({
    customBackNavigation() {
      logger.info('Order update complete, close the onboarding navigation');
      navigationGoBackDeepLink(navigation.getParent() ?? navigation);
    },
  });

  const { ability, goal, sessionLength, numberOfDays, daysAvailable } = params;
  const startPlan = () =>
    planUpdate.update({
      ability,
      goal,
      timeAvailable: sessionLength,
      sessionsPerWeek: numberOfDays,
      daysAvailable,
      equipmentAvailable: equipment,
    });

  return (
    <PlanEditUpdateScreen planUpdate={planUpdate}>
      <QuestionScreen
        button={{
          text: strings.whatEquipment.startBtn,
          testID: testIDs.whatEquipmentScreenTestIDs.continue,
          loading: planUpdate.loading,
          onPress: startPlan,
          trackingEvent: { name: 'What Strength Equipment Continue Pressed' },
        }}
      >
        {(footerButtonsHeight) => (
          <StrengthEquipmentSelection
            {...{ footerButtonsHeight, equipment, setEquipment }}
            options={generateStrengthEquipmentOptions()}
            error={planUpdate.error}
          />
        )}
      </QuestionScreen>
    </PlanEditUpdateScreen>
  );
}
