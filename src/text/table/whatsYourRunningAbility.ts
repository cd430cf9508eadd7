export const whatsYourRunningAbility = {};
