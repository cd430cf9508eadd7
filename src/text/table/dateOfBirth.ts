import { getUserLanguageLocale } from '../locale';

export const dateOfBirth = {
  title: 'What is your date of birth?',
  subtitle:
    'Help us give you a more personalized training experience. This information will not be visible on your profile.',
  placeholder: `DATE (${getUserLanguageLocale() === 'en-US' ? 'MM/DD' : 'DD/MM'}/YYYY)`,
  tooYoung: 'You must be 18 or older to use Kelvo',
  continueBtn: 'Continue',
  skipBtn: 'Maybe later',
};
