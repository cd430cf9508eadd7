export const whatsYourEmailScreen = {};
