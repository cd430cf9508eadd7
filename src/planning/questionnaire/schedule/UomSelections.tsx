import type { UnitOfMeasurementV2 } from '@/api/enums';
import { CustomIconRadioGroup, type IconRadioOption } from '@/running/questions/CustomIconRadioGroup';
import { ErrorMessage } from '@/running/questions/ErrorMessage';
import { OnboardingTitle } from '@/running/questions/OnboardingTitle';
import { QuestionBody } from '@/running/questions/QuestionBody';
import { strings } from '@/text';
import { UOM_ARTICLE_ID } from '@/text/constants/articles';
import { AppRadioGroup, type AppRadioOption } from '@/ui/AppRadioGroup';
import { Themes } from '@/ui/theme';

interface UomSelectionProps<Option> {
  footerButtonsHeight: number;
  uomV2Options: Option[];
  measurementSystem: UnitOfMeasurementV2;
  setMeasurementSystem: (uom: UnitOfMeasurementV2) => void;
  error?: unknown;
}

/** The unit in which the plan is shown. */
export function WhatUomSelection({
  footerButtonsHeight,
  uomV2Options,
  measurementSystem,
  setMeasurementSystem,
  error,
}: UomSelectionProps<AppRadioOption<UnitOfMeasurementV2>>) {
  const { title, subtitle, disabledText } = strings.whatMeasurementSystem;
  return (
    <QuestionBody footerButtonsHeight={footerButtonsHeight} error={error}>
      <OnboardingTitle title={title} subtitle={subtitle} intercomArticleId={UOM_ARTICLE_ID} />
      <ErrorMessage error={error} />
      <AppRadioGroup
        trackingId="UOM"
        stack={false}
        options={uomV2Options}
        value={measurementSystem}
        setValue={setMeasurementSystem}
        disabledText={disabledText}
      />
    </QuestionBody>
  );
}

export function createBaseUOMOptions(): IconRadioOption<UnitOfMeasurementV2>[] {
  const { miles, kilometers } = strings.whatBaseUOM.options;
  return [
    { value: 'MILES', title: miles.label, description: miles.info },
    { value: 'KILOMETERS', title: kilometers.label, description: kilometers.info },
  ];
}

/** The unit in which the plan's distances are round numbers. */
export function WhatBaseUomSelection({
  footerButtonsHeight,
  uomV2Options,
  measurementSystem,
  setMeasurementSystem,
  error,
}: UomSelectionProps<IconRadioOption<UnitOfMeasurementV2>>) {
  const { title, info } = strings.whatBaseUOM;
  return (
    <QuestionBody footerButtonsHeight={footerButtonsHeight} error={error}>
      <OnboardingTitle title={title} subtitle={info} intercomArticleId={UOM_ARTICLE_ID} />
      <ErrorMessage error={error} />
      <CustomIconRadioGroup
        trackingId="Base UOM"
        themeOverride={Themes.dark}
        options={uomV2Options}
        value={measurementSystem}
        setValue={setMeasurementSystem}
      />
    </QuestionBody>
  );
}
