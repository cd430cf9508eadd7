export const whatsYourName = {};
