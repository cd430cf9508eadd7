import { ErrorMessage } from '@/running/questions/ErrorMessage';
import { OnboardingTitle } from '@/running/questions/OnboardingTitle';
import { QuestionBody } from '@/running/questions/QuestionBody';
import { strings } from '@/text';
import { HOW_LONG_PLAN_ID } from '@/text/constants/articles';
import { AppRadioGroup, type AppRadioOption } from '@/ui/AppRadioGroup';
import { WarningLabel } from '@/ui/WarningLabel';

import { HowLongPlanSkeletons } from './skeletons';
import type { LengthChoice } from './useLengthChoice';

interface HowLongPlanSelectionProps {
  footerButtonsHeight: number;
  options: AppRadioOption<LengthChoice>[];
  choice: LengthChoice;
  setChoice: (choice: LengthChoice) => void;
  endDateError?: string;
  loading: boolean;
  error?: unknown;
}

export function HowLongPlanSelection({
  footerButtonsHeight,
  options,
  choice,
  setChoice,
  endDateError,
  loading,
  error,
}: HowLongPlanSelectionProps) {
  const { title, subtitle } = strings.howLongPlan;
  return (
    <QuestionBody
      footerButtonsHeight={footerButtonsHeight}
      error={error}
      followsEnd={choice === 'customLength' || choice === 'customDate'}
    >
      <OnboardingTitle title={title} subtitle={subtitle} intercomArticleId={HOW_LONG_PLAN_ID} />
      <ErrorMessage error={error} />
      {loading ? (
        <HowLongPlanSkeletons />
      ) : (
        <>
          <AppRadioGroup
            trackingId="PlanStartDate"
            stack={false}
            options={options}
            value={choice}
            setValue={setChoice}
          />
          {endDateError && choice !== 'customDate' && <WarningLabel label={endDateError} />}
        </>
      )}
    </QuestionBody>
  );
}
