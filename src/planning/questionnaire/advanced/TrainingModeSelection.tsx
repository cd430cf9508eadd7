/*
 * Offers the training modes as a radio group, and turns a list of allowed modes into the options
 * for it. The parent builds the options, holds the current mode and receives the new one through
 * the setter.
 */
import type { TrainingMode } from '@/api/enums';
import { ErrorMessage } from '@/running/questions/ErrorMessage';
import { OnboardingTitle } from '@/running/questions/OnboardingTitle';
import { QuestionBody } from '@/running/questions/QuestionBody';
import { strings } from '@/text';
import { AppRadioGroup, type AppRadioOption } from '@/ui/AppRadioGroup';

const texts = strings.trainingMode;

/**
 * The order here is the order on screen. A mode that isn't listed can't be offered, even when it
 * is allowed.
 */
const MODES = [
  ['OPTIMAL', texts.optimal],
  ['BALANCED', texts.balanced],
  ['LIFESTYLE', texts.lifestyle],
] as const;

/**
 * Filters the fixed list, so the order of the allowed modes doesn't matter: LIFESTYLE and OPTIMAL
 * come out as OPTIMAL, then LIFESTYLE. An empty list gives no options.
 */
export const createTrainingModeOptions = (allowed: TrainingMode[]): AppRadioOption<TrainingMode>[] =>
  MODES.filter(([value]) => allowed.includes(value)).map(([value, { title, description }]) => ({
    value,
    label: title,
    info: description,
    testID: value,
  }));

interface TrainingModeSelectionProps {
  footerButtonsHeight: number;
  options: AppRadioOption<TrainingMode>[];
  currentTrainingMode: TrainingMode;
  setCurrentTrainingMode: (mode: TrainingMode) => void;
  error?: unknown;
}

export function TrainingModeSelection({
  footerButtonsHeight,
  options,
  currentTrainingMode,
  setCurrentTrainingMode,
  error,
}: TrainingModeSelectionProps) {
  return (
    <QuestionBody footerButtonsHeight={footerButtonsHeight} error={error}>
      <OnboardingTitle title={texts.title} subtitle={texts.subtitle} />
      <ErrorMessage error={error} />
      <AppRadioGroup
        trackingId="Training Mode"
        buttonPosition="left"
        options={options}
        value={currentTrainingMode}
        setValue={setCurrentTrainingMode}
      />
    </QuestionBody>
  );
}
