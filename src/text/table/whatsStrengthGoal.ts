export const whatsStrengthGoal = {};
