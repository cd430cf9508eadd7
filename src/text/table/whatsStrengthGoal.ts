import type { StrengthGoal } from '@/api/enums';

import { STRENGTH_GOAL_MAP } from '../constants/profile';

export const whatsStrengthGoal = {
  title: 'What is your strength goal?',
  subtitle:
    'Choose a strength goal that best describes what you want to get out of your sessions. You can change this at any time.',
  optionLabel: (goal: StrengthGoal) => STRENGTH_GOAL_MAP(goal),
  optionSubtitle: (goal: StrengthGoal) =>
    goal === 'ALL_ROUND_STRENGTH'
      ? 'Your goal is to build strength and muscle throughout your full body with a mix of upper and lower body movements.'
      : 'Your goal is to compliment your running with full-body, legs and core-focussed workouts and minimal upper body movements.',
  continueBtn: 'Continue',
  updateBtn: 'Update',
};
