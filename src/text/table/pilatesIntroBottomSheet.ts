export const pilatesIntroBottomSheet = {};
