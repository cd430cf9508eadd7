import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';

import { PlanEditUpdateScreen, usePlanUpdate } from '@/running/order';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { TrackingEventType } from '@/services/analytics';
import { navigateTo } from '@/services/navigation';
import {
  ROUTE_ADVANCED_SETTINGS_PLAN_EDIT,
  type ROUTE_LONGEST_RUN_PLAN_EDIT,
  type ROUTE_WEEKLY_MILEAGE_PLAN_EDIT,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';

import { MILEAGE_QUESTIONS, type MileageAnswer } from '../../questionnaire/advanced/mileageQuestions';
import { isWithin } from '../../questionnaire/dates/days';

type LongestRunProps = NativeStackScreenProps<RouteParams, typeof ROUTE_LONGEST_RUN_PLAN_EDIT>;
type WeeklyMileageProps = NativeStackScreenProps<RouteParams, typeof ROUTE_WEEKLY_MILEAGE_PLAN_EDIT>;

const EDITS = {
  longestRun: {
    field: 'currentLongestRun',
    rangeParam: 'planAllowedCurrentLongestRun',
    testID: 'longest-run-plan-edit-screen',
  },
  weeklyMileage: {
    field: 'currentWeeklyMileage',
    rangeParam: 'planAllowedCurrentWeeklyMileage',
    testID: 'weekly-mileage-plan-edit-screen',
  },
} as const;

export const LongestRunPlanEditScreen = (props: LongestRunProps) => <MileageEdit answer="longestRun" {...props} />;

export const WeeklyMileagePlanEditScreen = (props: WeeklyMileageProps) => (
  <MileageEdit answer="weeklyMileage" {...props} />
);

function MileageEdit({
  answer,
  navigation,
  route: { params },
}: (LongestRunProps | WeeklyMileageProps) & { answer: MileageAnswer }) {
  const { Selection, fallbackRange, eventName } = MILEAGE_QUESTIONS[answer];
  const { field, rangeParam, testID } = EDITS[answer];
  const range = params[rangeParam] ?? fallbackRange;
  const [value, setValue] = useState(range.default);
  // The slider can still be moved while the request is on its way.
  const [sent, setSent] = useState(range.default);

  const returnWith = (kilometres: number) =>
    navigateTo(navigation, ROUTE_ADVANCED_SETTINGS_PLAN_EDIT, {
      ...params,
      [rangeParam]: { ...range, default: kilometres },
    });
  const planUpdate = usePlanUpdate({
    customBackNavigation: () => returnWith(sent),
    refetchQueries: ['GetAdvancedSettingsPlanEditData'],
  });

  const save = () => {
    if (value === range.default) return returnWith(value);
    setSent(value);
    return planUpdate.update({ [field]: value.toFixed(2) });
  };

  return (
    <PlanEditUpdateScreen planUpdate={planUpdate}>
      <QuestionScreen
        testID={testID}
        button={{
          text: strings[answer].submit,
          loading: planUpdate.loading,
          disabled: !isWithin(value, range),
          onPress: save,
          trackingEvent: { name: eventName, type: TrackingEventType.EVENT, properties: { [answer]: value } },
        }}
      >
        {(height) => (
          <Selection
            footerButtonsHeight={height}
            uom={params.uom ?? 'KILOMETERS'}
            value={value}
            setValue={setValue}
            bounds={range}
            error={planUpdate.error}
          />
        )}
      </QuestionScreen>
    </PlanEditUpdateScreen>
  );
}
