export const updateRaceTime = {
  fastest: (distance: string) => `Fastest ${distance}`,
  title: 'Update New Personal Best in Your Plan?',
  body: (distance: string) =>
    `You've set a new ${distance} personal best. This is faster than we are currently estimating for you. Would you like to update your plan to use this time?`,
  buttons: {
    update: 'Update',
    notNow: 'Not now',
  },
  resetError: 'An error occurred. Please try again.',
};
