/*
 * Draws the start question from its props: title, error, then either skeletons or the radio group
 * with its date warning. The chosen option lives with the caller, which gets a new value through
 * setChoice. With an empty options list the group shows one option built from nowDate, its value
 * is fixed to now and a press changes nothing.
 */
import { ErrorMessage } from '@/running/questions/ErrorMessage';
import { OnboardingTitle } from '@/running/questions/OnboardingTitle';
import { QuestionBody } from '@/running/questions/QuestionBody';
import type { CalendarDay } from '@/services/calendarDay';
import { strings } from '@/text';
import { WHEN_TO_START_PLAN_ID } from '@/text/constants/articles';
import { AppRadioGroup } from '@/ui/AppRadioGroup';
import { useTheme } from '@/ui/theme';
import { WarningLabel } from '@/ui/WarningLabel';

import { PlanStartDateSkeletons } from './skeletons';
import type { StartChoice, StartOption } from './startDateRules';
import { createNowOption } from './useStartChoice';

interface PlanStartDateSelectionProps {
  footerButtonsHeight: number;
  /** Without any, starting now stands alone and can't be changed. */
  options: StartOption[];
  choice: StartChoice;
  setChoice: (choice: StartChoice) => void;
  /**
   * Read only for the lone option that stands in for an empty list.
   */
  nowDate: CalendarDay;
  /**
   * Shown under the options, so it stays hidden while they load.
   */
  startDateError?: string;
  loading: boolean;
  /**
   * Goes to both the page body and the message under the title.
   */
  error?: unknown;
}

export function PlanStartDateSelection({
  footerButtonsHeight,
  options,
  choice,
  setChoice,
  nowDate,
  startDateError,
  loading,
  error,
}: PlanStartDateSelectionProps) {
  const theme = useTheme();
  const { title, subtitle } = strings.whatStartDate;
  return (
    <QuestionBody footerButtonsHeight={footerButtonsHeight} error={error} followsEnd>
      <OnboardingTitle title={title} subtitle={subtitle} intercomArticleId={WHEN_TO_START_PLAN_ID} />
      <ErrorMessage error={error} />
      {loading ? (
        <PlanStartDateSkeletons />
      ) : (
        <>
          <AppRadioGroup
            trackingId="PlanStartDate"
            stack={false}
            options={options.length ? options : [createNowOption(nowDate, theme)]}
            value={options.length ? choice : 'now'}
            setValue={(value) => options.length && setChoice(value)}
          />
          {startDateError && <WarningLabel label={startDateError} />}
        </>
      )}
    </QuestionBody>
  );
}
