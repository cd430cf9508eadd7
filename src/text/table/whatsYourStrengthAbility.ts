export const whatsYourStrengthAbility = {};
