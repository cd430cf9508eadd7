export const welcomeScreen = {
  signUpBtn: 'Sign Up',
  existingUserBtn: 'Existing user',
  carouselItems: [
    {
      title: 'Take your running to the next level',
      subTitle: 'Whatever your level, follow a plan tailored to your goal, from a faster 5k to your first marathon.',
      imageSource: 'WELCOME_2',
    },
    {
      title: 'Personalized plans just for you',
      subTitle: 'Train with a plan that is built around you, with varied workouts to keep every week interesting.',
      imageSource: 'WELCOME_4',
    },
    {
      title: 'Syncs with your favorite fitness devices',
      subTitle: 'Follow workouts on compatible devices with live pace guidance, and import the runs you finish.',
      imageSource: 'WELCOME_5',
    },
    {
      title: 'Holistic support',
      subTitle: 'Run stronger for longer with strength training, running form and injury advice.',
      imageSource: 'WELCOME_3',
    },
  ] as const,
};
