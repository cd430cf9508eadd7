export const linkActivityBottomSheet = {};
