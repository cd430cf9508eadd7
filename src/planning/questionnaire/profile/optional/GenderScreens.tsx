/*
 * Asks for the gender and sends it to the profile, in both onboarding flows. The route screens
 * only name their flow; the shared question keeps the choice, builds the save from it and leaves
 * saving, skipping and errors to ProfileQuestion. What comes next is found by useChain from the
 * flow and this step.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';

import { useAddGenderToUserMutation } from '@/api';
import type { Gender } from '@/api/enums';
import type { OnboardingParamsV1 } from '@/running/questions/answers';
import { OnboardingTitle } from '@/running/questions/OnboardingTitle';
import { QuestionBody } from '@/running/questions/QuestionBody';
import { useAnswer } from '@/running/questions/useAnswer';
import { everyOf } from '@/services/everyOf';
import type { ROUTE_GENDER, ROUTE_GENDER_V1, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { AppRadioGroup } from '@/ui/AppRadioGroup';

import type { Flow } from './chain';
import { ProfileQuestion } from './ProfileQuestion';
import { useChain } from './useChain';

export function GenderScreen({ route }: NativeStackScreenProps<RouteParams, typeof ROUTE_GENDER>) {
  return <GenderQuestion flow="V2" answers={route.params} />;
}

export function GenderScreenV1({ route }: NativeStackScreenProps<RouteParams, typeof ROUTE_GENDER_V1>) {
  return <GenderQuestion flow="V1" answers={route.params} />;
}

/**
 * The options appear on the page in this order.
 */
const GENDERS = everyOf<Gender>()(['FEMALE', 'MALE', 'NON_BINARY', 'NOT_PROVIDED']);

/**
 * A function and not a constant, so that the labels are looked up at each render and not once when
 * the module loads.
 */
const genderRadioOptions = () => GENDERS.map((value) => ({ value, label: strings.gender.genderText(value) }));

function GenderQuestion({ flow, answers }: { flow: Flow; answers: OnboardingParamsV1 }) {
  const goOn = useChain(flow, 'gender');
  // Nothing is chosen at first. NOT_PROVIDED is an answer like the others and is sent, whereas
  // skipping sends nothing.
  const [gender, setGender] = useAnswer<Gender | undefined>('gender', undefined);
  const [addGender] = useAddGenderToUserMutation();
  // Undefined until a gender is chosen, which keeps Continue disabled.
  const save = gender && (() => addGender({ variables: { input: { gender } } }));

  return (
    <ProfileQuestion texts={strings.gender} isOptional={answers.isOptional} save={save} onDone={() => goOn(answers)}>
      {(footerButtonsHeight) => (
        <QuestionBody footerButtonsHeight={footerButtonsHeight}>
          <OnboardingTitle title={strings.gender.title} subtitle={strings.gender.subtitle} />
          <AppRadioGroup
            trackingId="Gender"
            stack={false}
            options={genderRadioOptions()}
            value={gender}
            setValue={setGender}
          />
        </QuestionBody>
      )}
    </ProfileQuestion>
  );
}
