import { ErrorMessage } from '@/running/questions/ErrorMessage';
import { OnboardingTitle } from '@/running/questions/OnboardingTitle';
import { PlanUpdateWarningLabel } from '@/running/questions/PlanUpdateWarningLabel';
import { QuestionBody } from '@/running/questions/QuestionBody';
import { strings } from '@/text';
import { RUNNING_SCHEDULE_ARTICLE_ID } from '@/text/constants/articles';
import { AppRadioGroup, type AppRadioOption } from '@/ui/AppRadioGroup';

interface HowManyDaysSelectionProps {
  footerButtonsHeight: number;
  options: AppRadioOption<number>[];
  days?: number;
  setDays: (days: number) => void;
  error?: unknown;
  displayUpdateWarning?: boolean;
}

export function HowManyDaysSelection({
  footerButtonsHeight,
  options,
  days,
  setDays,
  error,
  displayUpdateWarning,
}: HowManyDaysSelectionProps) {
  const { title, subtitle, infoText } = strings.howManyDays;
  return (
    <QuestionBody footerButtonsHeight={footerButtonsHeight} error={error} separator>
      <OnboardingTitle
        title={title}
        subtitle={subtitle}
        infoText={infoText}
        intercomArticleId={RUNNING_SCHEDULE_ARTICLE_ID}
      />
      <ErrorMessage error={error} />
      <AppRadioGroup trackingId="How Many Days" stack={false} options={options} value={days} setValue={setDays} />
      {displayUpdateWarning && <PlanUpdateWarningLabel />}
    </QuestionBody>
  );
}
