export const strengthIntroBottomSheet = {};
