import type { Ability } from '@/api/enums';

import { ABILITY_MAP } from '../constants/profile';

const fiveK = (usesMiles: boolean) => (usesMiles ? '5km or 3mi' : '5km');

export const whatsYourRunningAbility = {
  title: 'How would you rate your running ability?',
  subtitle: 'Pick the level that you think suits you best (you can change this later)',
  continueBtn: 'Continue',
  updateBtn: 'Update',
  beginner: {
    title: 'Beginner',
    description: (usesMiles: boolean) =>
      `You can complete a ${fiveK(usesMiles)} run without stopping, in under 60 minutes`,
    subtitle: (usesMiles: boolean) =>
      `If you can't complete a ${fiveK(usesMiles)} run in under 60 mins, no problem! Please go back and select the ‘Run a First 5k’ goal first to build your base fitness.`,
  },
  intermediateTitle: 'Intermediate',
  intermediateDescription: (usesMiles: boolean) =>
    `You regularly run at least ${fiveK(usesMiles)}, but don't structure your training or put thought into a plan`,
  advancedTitle: 'Advanced',
  advancedDescription: (usesMiles: boolean) =>
    `You regularly run at least ${usesMiles ? '10km or 6mi' : '10km'} and do some structured training e.g. intervals`,
  eliteTitle: 'Elite',
  eliteDescription:
    'You regularly run half-marathons or further and are experienced with structured training e.g. intervals',
  elitePlus: 'Enable Elite+ for extra milage',
  infoText:
    'This question will help determine your training volume and intensity. Pick the definition that best suits you.',
  disabledPlanNotAvailableText: (ability: Ability) =>
    `Sorry, we do not currently support ${ABILITY_MAP(ability)} ability for your current plan`,
  alertModalTitle: 'Not supported',
  alertModalText: (ability: Ability, runsPerWeek: number) =>
    `Sorry, we do not currently support ${runsPerWeek} runs per week for ${ability === 'BEGINNER' ? 'a' : 'an'} ${ABILITY_MAP(ability)} ability level.\n\nTo continue, you'll need to update the number of days per week that you want to run.`,
  postNatal: {
    beginnerDescription: (usesMiles: boolean) =>
      `You didn’t run through pregnancy however previously were comfortable running ${fiveK(usesMiles)} continuously within 3 month of conceiving`,
    intermediateDescription: (usesMiles: boolean) =>
      `You ran during some of your pregnancy, previously were comfortable running ${fiveK(usesMiles)} regularly and had straightforward birth`,
    advancedDescription: (usesMiles: boolean) =>
      `You ran regularly through pregnancy, had a straightforward birth, and previously were comfortable running ${usesMiles ? '10km+ or 6mi+' : '10km+'} regularly`,
  },
};
