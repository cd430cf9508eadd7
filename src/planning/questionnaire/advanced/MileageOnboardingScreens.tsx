/*
 * Asks for one of the two distances, each on its own route, with a single component behind both.
 * The answer's name picks the body, the fallback range and the event, and also serves as the key
 * in the params, the suggestions and the texts. The choice stays local until it is submitted; then
 * it is kept among the open answers and travels on in the params to the advanced settings.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';

import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { useOpenAnswers } from '@/running/questions/useAnswer';
import { TrackingEventType } from '@/services/analytics';
import { navigateTo } from '@/services/navigation';
import {
  ROUTE_ADVANCED_SETTINGS_ONBOARDING,
  type ROUTE_LONGEST_RUN_ONBOARDING,
  type ROUTE_WEEKLY_MILEAGE_ONBOARDING,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';

import { isWithin } from '../dates/days';
import { MILEAGE_QUESTIONS, type MileageAnswer } from './mileageQuestions';
import { useSuggestedMileages } from './useSuggestedMileages';

type LongestRunProps = NativeStackScreenProps<RouteParams, typeof ROUTE_LONGEST_RUN_ONBOARDING>;
type WeeklyMileageProps = NativeStackScreenProps<RouteParams, typeof ROUTE_WEEKLY_MILEAGE_ONBOARDING>;

export const LongestRunOnboardingScreen = (props: LongestRunProps) => <MileageStep answer="longestRun" {...props} />;

export const WeeklyMileageOnboardingScreen = (props: WeeklyMileageProps) => (
  <MileageStep answer="weeklyMileage" {...props} />
);

function MileageStep({
  answer,
  navigation,
  route: { params },
}: (LongestRunProps | WeeklyMileageProps) & { answer: MileageAnswer }) {
  const { Selection, fallbackRange, eventName } = MILEAGE_QUESTIONS[answer];
  // The fallback applies while the request runs, after it fails, and when the server's range is
  // incomplete.
  const range = useSuggestedMileages(params)[answer] ?? fallbackRange;
  // The initial value is taken on the first render only. A range that arrives later changes what
  // may be submitted, but leaves the slider where it is.
  const [value, setValue] = useState(params[answer] ?? range.default);
  // Only what is submitted is an answer: nothing asks for it again before the order.
  const { keep } = useOpenAnswers();

  const submit = () => {
    keep(answer, value);
    // The computed key overwrites just this answer, and the other params go along unchanged. The
    // distance is passed on in kilometres, whatever unit is shown.
    navigateTo(navigation, ROUTE_ADVANCED_SETTINGS_ONBOARDING, { ...params, [answer]: value });
  };

  return (
    <QuestionScreen
      button={{
        text: strings[answer].submit,
        disabled: !isWithin(value, range),
        onPress: submit,
        trackingEvent: { name: eventName, type: TrackingEventType.EVENT, properties: { [answer]: params[answer] } },
      }}
    >
      {(height) => (
        <Selection
          footerButtonsHeight={height}
          uom={params.uom ?? 'KILOMETERS'}
          value={value}
          setValue={setValue}
          bounds={range}
        />
      )}
    </QuestionScreen>
  );
}
