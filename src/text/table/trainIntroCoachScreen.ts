export const trainIntroCoachScreen = {};
