import { PLAN_LENGTH_RANGE } from '../constants/plans';

const weekWord = (count: number) => (count === 1 ? 'week' : 'weeks');

export const whenRaceDay = {
  title: 'Are you training for a Race?',
  subtitle: (race: string) =>
    `The last run of your training plan will be time for your ${race}. Select the day that you want to go and get that personal best!`,
  subtitleRaceDate:
    'The last run of your training plan will be a race. Select the date when you will be completing your race and go get that personal best!',
  infoText:
    'If your race is not on either of these days, please select Saturday and get in touch with us so we can advise on how to adjust your final weeks of training.',
  answers: ['Yes', 'No'],
  skipBtn: 'Skip',
  datePickerPlaceholder: 'Race Date',
  raceNamePlaceholder: 'Enter your race name (optional)',
  nameLengthErrorMessage: 'Race name must be 30 characters or less',
  warningModalTitle: 'Warning',
  errors: {
    satSunRace: 'Currently we only support Saturday or Sunday race dates',
    planStartFarAway: (weeks: number) =>
      `With this race date, there are ${weeks} weeks between now and the start of your plan. Why don’t you do another plan in the meantime?`,
    raceDateShorterThanPlan: (planLength: number) =>
      `Please note, there are less than ${planLength} weeks until this date.`,
    raceDateShorterThanPlanLong: (planLength: number, weeksAway: number, weeksMissed: number) =>
      `Because the race date you selected is ${weeksAway} ${weekWord(weeksAway)} away and your plan is ${planLength} weeks long, you will need to miss ${weeksMissed} ${weekWord(weeksMissed)} of training. This may lead to an increased risk of injury. Press OK to acknowledge this risk.`,
    planLengthOutOfRange: (min: number, max: number, weeks: number, isStartDate = false) =>
      `We currently only support plans between ${min}-${max} weeks. By selecting this ${isStartDate ? 'start' : 'end'} date, your plan will be ${weeks} weeks. ` +
      (weeks > PLAN_LENGTH_RANGE.max ? 'Why not complete another plan in the meantime?' : ''),
    errorConfirmation: 'OK',
    notEnoughTime: (minimumWeeks: number, weeksAway: number, week: number) =>
      `Based on your ability, the minimum number of weeks we support training for this race distance is ${minimumWeeks}. Your race is ${weeksAway} weeks away. If you would still like to continue, you will need to skip to week ${week} of your plan. This may lead to an increased risk of injury.`,
  },
  updateWarningMsg:
    'Note: plan length will remain the same with the dates altered accordingly, future workouts will be updated.',
};
