export const mobilityIntroBottomSheet = {
  title: 'Kelvo Mobility',
  subtitle:
    'Balance your running with a Mobility program designed just for you, complete with a guided workout on your chosen day.\nEach Mobility workout takes 30 minutes and will help increase your flexibility and posture.',
};
