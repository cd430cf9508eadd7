import type { Ability } from '@/api/enums';

import { ABILITY_MAP } from '../constants/profile';

export const allPlans = {
  title: 'All plans',
  all: 'All',
  disabledPlanModalTitle: 'Plan not compatible',
  disabledPlanModalMessage: (ability?: Ability | null) =>
    ability
      ? `Sorry, this plan does not support your running ability of '${ABILITY_MAP(ability)}'`
      : 'Sorry, this plan does not support your current running ability',
};
