import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';

import { planOf, useAppClient } from '@/api';
import { PlanEditUpdateScreen } from '@/running/order';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { sortDaysOfWeek } from '@/running/questions/sortDaysOfWeek';
import { navigateTo } from '@/services/navigation';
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
import { strengthWeekOf, useStrengthUpdate } from './useStrengthUpdate';

// Each changes one strength setting of the active plan.

type Props<Name extends route.RouteName> = NativeStackScreenProps<route.RouteParams, Name>;

export function WhatsYourStrengthAbilityScreen({
  route: { params },
}: Props<typeof route.ROUTE_PLAN_EDIT_STRENGTH_ABILITY>) {
  const planUpdate = useStrengthUpdate();
  const [ability, setAbility] = useState(params.ability);
  const options = generateStrengthAbilityOptions(useTheme());

  return (
    <PlanEditUpdateScreen planUpdate={planUpdate}>
      <QuestionScreen
        button={{
          text: strings.whatsYourStrengthAbility.updateBtn,
          testID: testIDs.whatsYourStrengthAbilityScreenTestIDs.continue,
          disabled: !ability,
          loading: planUpdate.loading,
          onPress: () => (ability === params.ability ? planUpdate.leave() : planUpdate.update({ ability })),
          trackingEvent: { name: 'Whats Your Strength Ability Update Pressed', properties: { ability } },
        }}
      >
        {(footerButtonsHeight) => (
          <StrengthAbilitySelection
            {...{ footerButtonsHeight, options, ability, setAbility }}
            error={planUpdate.error}
            displayUpdateWarning
          />
        )}
      </QuestionScreen>
    </PlanEditUpdateScreen>
  );
}

export function WhatsStrengthGoalScreen({
  route: { params },
}: Props<typeof route.ROUTE_PLAN_EDIT_WHATS_STRENGTH_GOAL>) {
  const planUpdate = useStrengthUpdate();
  const [goal, setGoal] = useState(params.goal);

  return (
    <PlanEditUpdateScreen planUpdate={planUpdate}>
      <QuestionScreen
        button={{
          text: strings.whatsStrengthGoal.updateBtn,
          testID: testIDs.whatsStrengthGoalScreenTestIDs.continue,
          disabled: !goal,
          loading: planUpdate.loading,
          onPress: () => (goal === params.goal ? planUpdate.leave() : planUpdate.update({ goal })),
          trackingEvent: { name: 'What Strength Goal Update Pressed', properties: { goal } },
        }}
      >
        {(footerButtonsHeight) => (
          <StrengthGoalSelection
            {...{ footerButtonsHeight, goal, setGoal }}
            options={generateStrengthGoalOptions()}
            error={planUpdate.error}
            displayUpdateWarning
          />
        )}
      </QuestionScreen>
    </PlanEditUpdateScreen>
  );
}

export function HowLongStrengthSessions({
  route: { params },
}: Props<typeof route.ROUTE_PLAN_EDIT_HOW_LONG_STRENGTH_SESSIONS>) {
  const planUpdate = useStrengthUpdate();
  const [sessionLength, setSessionLength] = useState(params.timeAvailable);

  const save = () =>
    sessionLength === params.timeAvailable
      ? planUpdate.leave()
      : planUpdate.update({ timeAvailable: sessionLength }, strengthWeekOf);

  return (
    <PlanEditUpdateScreen planUpdate={planUpdate}>
      <QuestionScreen
        button={{
          text: strings.howLongStrength.updateBtn,
          testID: testIDs.howLongStrengthSessionsTestIDs.continue,
          disabled: !sessionLength,
          loading: planUpdate.loading,
          onPress: save,
          trackingEvent: { name: 'How Long Strength Sessions Continue Pressed', properties: { sessionLength } },
        }}
      >
        {(footerButtonsHeight) => (
          <StrengthSessionLengthSelection
            {...{ footerButtonsHeight, sessionLength, setSessionLength }}
            options={generateStrengthSessionLengthOptions()}
            error={planUpdate.error}
            displayUpdateWarning
          />
        )}
      </QuestionScreen>
    </PlanEditUpdateScreen>
  );
}

/** More sessions than the plan has days for them lead on to the question for the days, which sends both. */
export function HowManyStrengthDaysScreen({
  navigation,
  route: { params },
}: Props<typeof route.ROUTE_PLAN_EDIT_HOW_MANY_STRENGTH_DAYS>) {
  const texts = strings.howManyStrengthDays;
  const planUpdate = useStrengthUpdate();
  const [numberOfDays, setNumberOfDays] = useState(params.sessionsPerWeek);
  const fits = !!numberOfDays && numberOfDays <= params.daysAvailable.length;

  const save = () => {
    const change = { sessionsPerWeek: numberOfDays };
    if (fits) void planUpdate.update(change, strengthWeekOf);
    else navigateTo(navigation, route.ROUTE_PLAN_EDIT_WHAT_STRENGTH_DAYS, { ...params, ...change });
  };

  return (
    <PlanEditUpdateScreen planUpdate={planUpdate}>
      <QuestionScreen
        button={{
          text: fits ? texts.updateBtn : texts.continueBtn,
          testID: testIDs.howManyStrengthDaysScreenTestIDs.continue,
          disabled: !numberOfDays,
          loading: planUpdate.loading,
          onPress: save,
          trackingEvent: { name: 'How Many Strength Days Continue Pressed', properties: { numberOfDays } },
        }}
      >
        {(footerButtonsHeight) => (
          <StrengthHowManyDaysSelection
            {...{ footerButtonsHeight, numberOfDays, setNumberOfDays }}
            options={generateStrengthHowManyDaysOptions()}
            error={planUpdate.error}
            displayUpdateWarning
          />
        )}
      </QuestionScreen>
    </PlanEditUpdateScreen>
  );
}

export function WhatStrengthDaysScreen({ route: { params } }: Props<typeof route.ROUTE_PLAN_EDIT_WHAT_STRENGTH_DAYS>) {
  const { sessionsPerWeek } = params;
  const client = useAppClient();
  const planUpdate = useStrengthUpdate();
  const [daysAvailable, setDaysAvailable] = useState(params.daysAvailable);
  // Another phone may have changed it since, unless it was chosen on the screen before.
  const [isChosen] = useState(
    () => planOf(client).current().data?.getActiveOrderV2?.sessionsPerWeek !== sessionsPerWeek,
  );

  return (
    <PlanEditUpdateScreen planUpdate={planUpdate}>
      <QuestionScreen
        button={{
          text: strings.whatStrengthDays.updateBtn,
          testID: testIDs.whatStrengthDaysScreenTestIDs.continue,
          disabled: daysAvailable.length < sessionsPerWeek,
          loading: planUpdate.loading,
          onPress: () =>
            planUpdate.update(
              { ...(isChosen && { sessionsPerWeek }), daysAvailable: sortDaysOfWeek(daysAvailable) },
              strengthWeekOf,
            ),
          trackingEvent: { name: 'What Strength Day Of Week Continue Pressed' },
        }}
      >
        {(footerButtonsHeight) => (
          <StrengthDaysAvailableSelection
            {...{ footerButtonsHeight, daysAvailable, setDaysAvailable }}
            options={generateStrengthDaysAvailableOptions()}
            numberOfDays={sessionsPerWeek}
            error={planUpdate.error}
            displayUpdateWarning
          />
        )}
      </QuestionScreen>
    </PlanEditUpdateScreen>
  );
}

export function WhatEquipmentScreen({ route: { params } }: Props<typeof route.ROUTE_PLAN_EDIT_WHAT_EQUIPMENT>) {
  const planUpdate = useStrengthUpdate();
  const [equipment, setEquipment] = useState(params.equipmentAvailable);

  return (
    <PlanEditUpdateScreen planUpdate={planUpdate}>
      <QuestionScreen
        button={{
          text: strings.whatEquipment.updateBtn,
          testID: testIDs.whatEquipmentScreenTestIDs.continue,
          loading: planUpdate.loading,
          onPress: () => planUpdate.update({ equipmentAvailable: equipment }),
          trackingEvent: { name: 'What Strength Equipment Update Pressed' },
        }}
      >
        {(footerButtonsHeight) => (
          <StrengthEquipmentSelection
            {...{ footerButtonsHeight, equipment, setEquipment }}
            options={generateStrengthEquipmentOptions()}
            error={planUpdate.error}
            displayUpdateWarning
          />
        )}
      </QuestionScreen>
    </PlanEditUpdateScreen>
  );
}
