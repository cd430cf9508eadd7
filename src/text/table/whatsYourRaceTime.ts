import type { EstimatedRaceTimeTypeV2 } from '@/api/enums';

import { ESTIMATED_RACE_TIME_TYPE_MAP } from '../constants/profile';
import { getTimeString } from '../time';

/** The runs of one sentence, which the screen styles differently. */
const timeTitle =
  (opening: string) =>
  (type: EstimatedRaceTimeTypeV2 | undefined, hours: number, minutes: number, seconds: number) => ({
    iRun: type === 'HALF' || type === 'MARATHON' ? `${opening} a` : opening,
    distance: ` ${ESTIMATED_RACE_TIME_TYPE_MAP(type) || '…'}`,
    in: ' in',
    time: ` ${getTimeString(hours, minutes, seconds)}`,
  });

export const whatsYourRaceTime = {
  title: "What's your estimated current race time?",
  experimentWord: ' current',
  raceTimeDescriptionEditScreen:
    'We automatically adjust your estimated current race time as you progress through your plan.',
  raceTimeDescriptionGeneric: {
    part1: 'Choose a time reflective of your ',
    boldText: 'current',
    part2: (mentionsGoal: boolean) =>
      ` fitness level - don’t use an out of date PB${mentionsGoal ? ' or goal time' : ''}!`,
  },
  raceTimeDescriptionC25K:
    'We will adjust the paces in your plan based on the estimated race time that you think you can achieve\n',
  timeTitle: timeTitle('I can currently run'),
  timeTitleC25k: timeTitle('I’m aiming to run'),
  chooseWarning: 'We recommend choosing a short distance option to generate a more accurate plan.',
  continueBtn: 'Continue',
  updateBtn: 'Update',
  rangeError: 'Race time not supported',
  rangeSubtitle: (times: readonly string[]) =>
    `Sorry, we don't support that race time right now.\n\nPlease enter a time between ${times.join(' - ')}`,
  infoText:
    'Please enter an accurate estimate of your current ability rather than your target race time, or an old, no longer reflective, personal best. If you’re struggling, either have a guess or go run a 5k as fast as you can and use that time! Don’t worry, you’ll be able to adjust your paces easily.',
};
