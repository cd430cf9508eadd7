export const pilatesIntroBottomSheet = {
  title: 'Kelvo Pilates',
  subtitle:
    'Balance your running with a personalized Pilates program, complete with a guided workout on your chosen day.\nEach Pilates workout takes 30 minutes and will help prevent injuries and increase your range of motion.',
};
