import type { Ability } from '@/api/enums';
import { useAnswer } from '@/running/questions/useAnswer';
import { ExperimentFlag, useFeatureFlags } from '@/services/flags';
import { getDefaultUom } from '@/text/units';

/** Elite+ is no level of its own in the list, but Elite with a switch. */
export function useAbilityChoice<Initial extends Ability | undefined>(initial: Initial) {
  const [ability, setAbility] = useAnswer<Ability | Initial>('ability', initial === 'ELITE_PLUS' ? 'ELITE' : initial);
  const [elitePlus, setElitePlus] = useAnswer('elitePlus', initial === 'ELITE_PLUS');
  const answer: Ability | Initial = ability === 'ELITE' && elitePlus ? 'ELITE_PLUS' : ability;
  return { answer, choice: { ability, setAbility, elitePlus, setElitePlus } };
}

/** Whether the levels' descriptions name miles beside kilometres. */
export function useNamesMiles(): boolean {
  const { evaluateExperimentFlag } = useFeatureFlags();
  return getDefaultUom() === 'MILES' && evaluateExperimentFlag({ flag: ExperimentFlag.ADDITION_OF_MILES });
}
