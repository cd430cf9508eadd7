import { useNavigation } from '@react-navigation/native';

import type { OnboardingParamsV1 } from '@/running/questions/answers';
import { navigateToTarget } from '@/services/navigation';

import { useOnboardingDefaults } from '../../useOnboardingDefaults';
import { type ChainStep, type Flow, nextInChain } from './chain';
import {
  useDateOfBirthExp,
  useGenderExp,
  useOptionalDateOfBirthExp,
  useOptionalGenderExp,
  useSocialProofExp,
} from './experiments';

/** Gives the way on from a step: through the optional pages that a new runner has still to see. */
export function useChain(flow: Flow, from: ChainStep): (answers: OnboardingParamsV1) => void {
  const navigation = useNavigation();
  const { isNewUser } = useOnboardingDefaults();
  const entersChain = isNewUser && (from === 'ability' || from === 'socialProof');
  const mayAskGender = entersChain || from === 'dateOfBirth';
  const pages = {
    socialProof: useSocialProofExp({ isExcluded: !isNewUser || from !== 'ability' }),
    dateOfBirth: useDateOfBirthExp({ isExcluded: !entersChain }),
    optionalDateOfBirth: useOptionalDateOfBirthExp({ isExcluded: !entersChain }),
    gender: useGenderExp({ isExcluded: !mayAskGender }),
    optionalGender: useOptionalGenderExp({ isExcluded: !mayAskGender }),
  };
  return (answers) => navigateToTarget(navigation, nextInChain(flow, from, answers, pages));
}
