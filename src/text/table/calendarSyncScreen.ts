export const calendarSyncScreen = {
  title: 'Schedule your \nworkouts with ease',
  descriptionPart1: 'You’re ',
  highlight1: '3x',
  descriptionPart2: ' more likely to finish your plan when you ',
  highlight2: 'connect your calendar with Kelvo',
  descriptionPart3: '. Easily manage your schedule and stay on top of your training.',
  connectCalendarBtn: 'Connect calendar',
  maybeLater: 'Maybe later',
  errors: {
    calendarEnableError: 'Failed to enable calendar syncing. Please try again later or contact support.',
  },
};
