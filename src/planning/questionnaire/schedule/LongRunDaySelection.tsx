import type { DaysOfWeek } from '@/api/enums';
import { ErrorMessage } from '@/running/questions/ErrorMessage';
import { OnboardingTitle } from '@/running/questions/OnboardingTitle';
import { PlanUpdateWarningLabel } from '@/running/questions/PlanUpdateWarningLabel';
import { QuestionBody } from '@/running/questions/QuestionBody';
import { strings } from '@/text';
import { RUNNING_SCHEDULE_ARTICLE_ID } from '@/text/constants/articles';
import { AppRadioGroup, type AppRadioOption } from '@/ui/AppRadioGroup';

interface LongRunDaySelectionProps {
  footerButtonsHeight: number;
  options: AppRadioOption<DaysOfWeek>[];
  longRun?: DaysOfWeek;
  setLongRun: (day: DaysOfWeek) => void;
  error?: unknown;
  displayUpdateWarning?: boolean;
}

export function LongRunDaySelection({
  footerButtonsHeight,
  options,
  longRun,
  setLongRun,
  error,
  displayUpdateWarning,
}: LongRunDaySelectionProps) {
  const { title, subtitle, infoText } = strings.whenLongRun;
  return (
    <QuestionBody footerButtonsHeight={footerButtonsHeight} error={error}>
      <OnboardingTitle
        title={title}
        subtitle={subtitle}
        infoText={infoText}
        intercomArticleId={RUNNING_SCHEDULE_ARTICLE_ID}
      />
      <ErrorMessage error={error} />
      <AppRadioGroup trackingId="Long Run" stack={false} options={options} value={longRun} setValue={setLongRun} />
      {displayUpdateWarning && <PlanUpdateWarningLabel />}
    </QuestionBody>
  );
}
