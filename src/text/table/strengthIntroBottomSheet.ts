export const strengthIntroBottomSheet = {
  title: 'Kelvo Strength',
  subTitle:
    'Create a personalized Strength programme that will sit alongside your running plan and get guided through all of the workouts.\nYour Kelvo Strength plan will be personalized based on:',
  bullets: [
    'Whether you want running specific or all-round strength movements',
    'Your experience with strength training',
    'Your desired duration and frequency of strength sessions',
    'Equipment you have available to you (bodyweight only is fine!)',
  ],
};
