export const mobilityPilatesWhatDays = {};
