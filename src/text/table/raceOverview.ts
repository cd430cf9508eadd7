import { formatCount } from '../locale';

export const raceOverview = {
  otherKelvos: (count: number) => `${formatCount(count)} other Kelvos`,
  reportProblem: 'Report Problem',
  website: 'Visit Website',
  submit: 'Select Race',
};
