import type { UnitOfMeasurementV2 } from '@/api/enums';
import { ErrorMessage } from '@/running/questions/ErrorMessage';
import { OnboardingTitle } from '@/running/questions/OnboardingTitle';
import { PlanUpdateWarningLabel } from '@/running/questions/PlanUpdateWarningLabel';
import { QuestionBody } from '@/running/questions/QuestionBody';
import { strings } from '@/text';
import { AppRadioGroup, type AppRadioOption } from '@/ui/AppRadioGroup';

import { generateTimeTrialEventString } from './endDayRules';

interface PlanEndDaySelectionProps {
  footerButtonsHeight: number;
  options: AppRadioOption<number>[];
  endDayIndex: number;
  setEndDayIndex: (index: number) => void;
  distanceGoal: number;
  distanceGoalUnit?: UnitOfMeasurementV2;
  displayEditWarning?: boolean;
  error?: unknown;
}

export function PlanEndDaySelection({
  footerButtonsHeight,
  options,
  endDayIndex,
  setEndDayIndex,
  distanceGoal,
  distanceGoalUnit,
  displayEditWarning,
  error,
}: PlanEndDaySelectionProps) {
  const { title, subtitle } = strings.whatPlanEndDay;
  const name = generateTimeTrialEventString(distanceGoal, distanceGoalUnit).toLowerCase();
  return (
    <QuestionBody footerButtonsHeight={footerButtonsHeight} error={error}>
      <OnboardingTitle title={title(name)} subtitle={subtitle(name)} />
      <ErrorMessage error={error} />
      <AppRadioGroup
        trackingId="Long Run"
        stack={false}
        options={options}
        value={endDayIndex}
        setValue={setEndDayIndex}
      />
      {displayEditWarning && <PlanUpdateWarningLabel />}
    </QuestionBody>
  );
}
