export const mobilityIntroBottomSheet = {};
