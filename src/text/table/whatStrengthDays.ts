import { mustSelectXDays } from './whatDays';

export const whatStrengthDays = {
  title: 'Which days of the week are you free to train on?',
  subtitle:
    'Please select every day available to you, spaced throughout the week, so we can choose the most optimal days to train',
  continueBtn: 'Continue',
  updateBtn: 'Update',
  mustSelectXDays,
};
