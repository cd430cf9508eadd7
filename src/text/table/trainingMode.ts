export const trainingMode = {
  title: 'Which training mode would you like to choose?',
  subtitle: 'Choose the training mode that you think best suits your training style and goals',
  optimal: {
    title: 'Optimal',
    description:
      'Your training will progress at an optimal rate, with constraints on weekly mileages, long runs and speed sessions that are appropriate for your ability level. This option is most likely to lead to the best performance.',
    descriptionShort: 'Your training will progress at an optimal rate, most likely leading to the best performance.',
  },
  balanced: {
    title: 'Balanced',
    description:
      'This will limit how much mileage you do each week, still getting you to your goal, but making it easier to balance training with your lifestyle. You may need more time to reach your training goals than Optimal mode.',
    descriptionShort: 'This will limit how much mileage you do each week, still getting you to your goal.',
  },
  lifestyle: {
    title: 'Lifestyle',
    description:
      'You’ll progress towards your goal more slowly, minimizing workout mileages where possible and limiting fatigue, giving you more time to focus on life outside of training.',
    descriptionShort:
      'Your workout mileages will be reduced where possible, making it easier to complete workouts around your schedule.',
  },
  submit: 'Update',
};
