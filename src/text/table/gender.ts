import type { Gender } from '@/api/enums';

const GENDERS: Record<Gender, string> = {
  FEMALE: 'Female',
  MALE: 'Male',
  NON_BINARY: 'Non-Binary',
  NOT_PROVIDED: 'Prefer not to say',
};

export const gender = {
  title: 'What’s your gender?',
  continueBtn: 'Continue',
  skipBtn: 'Maybe later',
  subtitle: 'Help us give you a more personalized experience. This information will not be visible on your profile.',
  genderText: (gender: Gender) => GENDERS[gender] ?? '',
};
