export const whatsYourGoal = {};
