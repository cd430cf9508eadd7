import type { NativeStackScreenProps } from '@react-navigation/native-stack';

import { useGetAbilitiesQuery, useGetPlanMetaDataQuery } from '@/api';
import type { Ability } from '@/api/enums';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { TrackingEventType } from '@/services/analytics';
import type { ROUTE_ABILITY_ONBOARDING, ROUTE_WHATS_YOUR_RUNNING_ABILITY, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { useTheme } from '@/ui/theme';

import { useOnboardingDefaults } from '../../useOnboardingDefaults';
import { withDefaults } from '../../withDefaults';
import { useChain } from '../optional/useChain';
import { whatsYourRunningAbilityScreenTestIDs } from '../testIDs';
import { type AbilityOption, createAbilityOptions } from './abilityOptions';
import { AbilitySelection } from './AbilitySelection';
import { createAbilityOptions as createPlanAbilityOptions } from './planAbilityOptions';
import { useAbilityChoice, useNamesMiles } from './useAbilityChoice';

/** The ability, for a plan of the catalogue: only the levels for which the goal has a plan. */
export function WhatsYourRunningAbilityScreen({
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_WHATS_YOUR_RUNNING_ABILITY>) {
  const { goal } = params;
  const goOn = useChain('V1', 'ability');
  const { data } = useGetAbilitiesQuery({ variables: goal && { goal }, skip: !goal });
  const options = createPlanAbilityOptions({
    theme: useTheme(),
    allowedAbilities: data?.getAbilities,
    isPostNatal: goal === 'POST_NATAL',
    isUomMiles: useNamesMiles(),
  });
  return <Question options={options} onContinue={(ability) => goOn({ ...params, ability })} />;
}

/** The ability, for a plan built to a distance. */
export function AbilityOnboardingScreen({
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_ABILITY_ONBOARDING>) {
  const { distanceGoal: raceDistance, distanceGoalUnit: uom, engineVersion } = params;
  const goOn = useChain('V2', 'ability');
  // Asked ahead for the summary of the plan.
  useGetPlanMetaDataQuery({ variables: { planMetadataInput: { raceDistance, uom, engineVersion } } });
  const options = createAbilityOptions(useTheme(), useNamesMiles());
  return <Question options={options} onContinue={(ability) => goOn({ ...params, ability })} />;
}

function AbilityQuestion({
  options,
  onContinue,
}: {
  options: AbilityOption[];
  onContinue: (ability: Ability) => void;
}) {
  const { answer, choice } = useAbilityChoice(useOnboardingDefaults().defaultAbility);
  // An earlier answer, or one given before the allowed levels were known, counts only while it is on offer.
  const ability = options.find(({ value, disabled }) => value === choice.ability && !disabled)?.value;

  return (
    <QuestionScreen
      testID={whatsYourRunningAbilityScreenTestIDs.screen}
      footer={{ shadow: true }}
      button={{
        text: strings.whatsYourRunningAbility.continueBtn,
        disabled: !ability,
        onPress: () => answer && onContinue(answer),
        trackingEvent: {
          name: 'Whats Your Ability Continue Pressed',
          type: TrackingEventType.EVENT,
          properties: { ability },
        },
      }}
    >
      {(footerButtonsHeight) => (
        <AbilitySelection {...choice} ability={ability} footerButtonsHeight={footerButtonsHeight} options={options} />
      )}
    </QuestionScreen>
  );
}

const Question = withDefaults(AbilityQuestion);
