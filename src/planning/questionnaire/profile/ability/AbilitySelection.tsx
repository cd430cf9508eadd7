import { type ComponentRef, useEffect, useRef } from 'react';
import type { ScrollView } from 'react-native';

import type { Ability } from '@/api/enums';
import { CustomIconRadioGroup } from '@/running/questions/CustomIconRadioGroup';
import { ErrorMessage } from '@/running/questions/ErrorMessage';
import { OnboardingTitle } from '@/running/questions/OnboardingTitle';
import { QuestionBody } from '@/running/questions/QuestionBody';
import { strings } from '@/text';
import { RUNNING_ABILITY_ARTICLE_ID } from '@/text/constants/articles';

import type { AbilityOption } from './abilityOptions';
import { AbilityScreenSkeletons } from './AbilityScreenSkeletons';

interface AbilitySelectionProps {
  footerButtonsHeight: number;
  options: AbilityOption[];
  ability?: Ability;
  setAbility: (ability: Ability) => void;
  elitePlus: boolean;
  setElitePlus: (isOn: boolean) => void;
  error?: unknown;
  loading?: boolean;
}

export function AbilitySelection({
  footerButtonsHeight,
  options,
  ability,
  setAbility,
  elitePlus,
  setElitePlus,
  error,
  loading,
}: AbilitySelectionProps) {
  const texts = strings.whatsYourRunningAbility;
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  const level = ability === 'ELITE_PLUS' ? 'ELITE' : ability;

  const choose = (chosen: Ability) => {
    setAbility(chosen);
    if (chosen !== 'ELITE') setElitePlus(false);
  };

  // Elite's switch stands at the end, the error line at the top. The end moves once the footer is measured.
  const showsEnd = level === 'ELITE' && !error;
  useEffect(() => {
    if (showsEnd) list.current?.scrollToEnd();
    else list.current?.scrollTo({ y: 0 });
  }, [level, showsEnd, footerButtonsHeight]);

  return (
    <QuestionBody
      ref={list}
      footerButtonsHeight={footerButtonsHeight}
      error={error}
      separator
      // The switch may be laid out only after that scroll has begun.
      onContentSizeChange={() => showsEnd && list.current?.scrollToEnd()}
    >
      <OnboardingTitle
        title={texts.title}
        subtitle={texts.subtitle}
        infoText={texts.infoText}
        intercomArticleId={RUNNING_ABILITY_ARTICLE_ID}
      />
      <ErrorMessage error={error} />
      {loading ? (
        <AbilityScreenSkeletons />
      ) : (
        <CustomIconRadioGroup
          trackingId="Ability"
          options={options}
          value={level}
          setValue={choose}
          secondaryTitle={texts.elitePlus}
          secondaryValue={elitePlus}
          setSecondaryValue={setElitePlus}
        />
      )}
    </QuestionBody>
  );
}
