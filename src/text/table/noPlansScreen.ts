export const noPlansScreen = {};
