import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';

import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { onboardingButtonTestIDs } from '@/running/questions/testIDs';
import { TrackingEventType } from '@/services/analytics';
import { navigateToTarget } from '@/services/navigation';
import type { ROUTE_WHEN_RACE_DAY, RouteParams } from '@/services/routes';
import { today } from '@/services/today';
import { strings } from '@/text';
import { dateToDaysOfWeek, getPotentialPlanRaceDate } from '@/text/calendar';
import { AppButton } from '@/ui/AppButton';

import { validateV1RaceDay } from '../dates/raceDay';
import { unitsOrPlanReadyV1 } from '../nextStep';
import { useOnboardingDefaults } from '../useOnboardingDefaults';
import { whenRaceDayScreenTestIDs } from './raceDayRules';
import { RaceDaySelection } from './RaceDaySelection';
import { type RaceDayForm, useRaceDayForm } from './useRaceDayForm';

/** Asks when the race of a catalogue plan is. */
export function WhenRaceDayScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_WHEN_RACE_DAY>) {
  const { planLength = 0, raceDistName = '', raceDate, raceName } = params;
  const defaults = useOnboardingDefaults();
  const [planRaceDate] = useState(() => getPotentialPlanRaceDate(today(), planLength));
  const raceDay = raceDate && validateV1RaceDay(raceDate) ? dateToDaysOfWeek(raceDate) : undefined;
  const form = useRaceDayForm({
    planLength,
    planRaceDate,
    initial: { hasRace: true, raceDate: raceDate ?? planRaceDate, raceDay, raceName },
  });

  const submit = (answer: RaceDayForm['answer']) => {
    // Without a date the runner no longer trains for the race that was chosen at the start.
    const raceId = answer.raceDate && params.raceId;
    navigateToTarget(navigation, unitsOrPlanReadyV1({ ...params, ...answer, raceId }, defaults));
  };
  const skip = () => {
    form.onSetRaceDay('SATURDAY');
    submit({ raceDay: 'SATURDAY', raceDate: undefined, raceName: undefined });
  };

  return (
    <QuestionScreen
      testID={whenRaceDayScreenTestIDs.screen}
      keyboardAware
      scrollView
      button={{
        text: strings.whenLongRun.continueBtn,
        disabled: !form.isValid,
        onPress: () => submit(form.answer),
        trackingEvent: {
          name: 'When Race Day Continue Pressed',
          type: TrackingEventType.EVENT,
          properties: { day: form.raceDay },
        },
      }}
      footer={{
        row2: (
          <AppButton
            type="secondary"
            testID={onboardingButtonTestIDs.button.skip}
            onPress={skip}
            trackingEvent={{ name: 'When Race Day Skipped', type: TrackingEventType.EVENT }}
          >
            {strings.whenRaceDay.skipBtn}
          </AppButton>
        ),
      }}
    >
      {(height) => <RaceDaySelection footerButtonsHeight={height} form={form} raceDistanceName={raceDistName} />}
    </QuestionScreen>
  );
}
