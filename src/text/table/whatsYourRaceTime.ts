export const whatsYourRaceTime = {};
