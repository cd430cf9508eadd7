import type { Ability } from '@/api/enums';
import { strings } from '@/text';
import type { Themes } from '@/ui/theme';

import { type AbilityOption, createAbilityOptions as createEveryLevel } from './abilityOptions';

type Abilities = readonly (Ability | null)[] | null;

/** A list of allowed abilities decides alone, even an empty one. */
const abilityDisabled = (ability: Ability, allowed?: Abilities, excluded?: Abilities): boolean =>
  allowed ? !allowed.includes(ability) : !!excluded?.includes(ability);

interface PlanLimits {
  theme: Themes;
  allowedAbilities?: Abilities;
  excludedAbilities?: Abilities;
  isPostNatal?: boolean;
  isUomMiles?: boolean;
}

/** The levels as one goal or plan offers them. */
export function createAbilityOptions({
  theme,
  allowedAbilities,
  excludedAbilities,
  isPostNatal,
  isUomMiles = false,
}: PlanLimits): AbilityOption[] {
  const levels = createEveryLevel(theme, isUomMiles);
  return (isPostNatal ? afterBirth(levels, isUomMiles) : levels).map((level) => ({
    ...level,
    disabled: abilityDisabled(level.value, allowedAbilities, excludedAbilities),
    disabledInfoText: strings.whatsYourRunningAbility.disabledPlanNotAvailableText(level.value),
  }));
}

function afterBirth(levels: AbilityOption[], isUomMiles: boolean): AbilityOption[] {
  const texts = strings.whatsYourRunningAbility.postNatal;
  const descriptions: Partial<Record<Ability, string>> = {
    BEGINNER: texts.beginnerDescription(isUomMiles),
    INTERMEDIATE: texts.intermediateDescription(isUomMiles),
    ADVANCED: texts.advancedDescription(isUomMiles),
  };
  return levels
    .filter(({ value }) => value in descriptions)
    .map((level) => ({ ...level, description: descriptions[level.value], onSelectText: undefined }));
}
