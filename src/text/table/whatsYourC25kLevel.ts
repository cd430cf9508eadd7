export const whatsYourC25kLevel = {};
