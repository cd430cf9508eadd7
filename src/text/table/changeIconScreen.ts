export const changeIconScreen = {
  title: 'App Icon',
  whiteIconTitle: 'Classic',
  lightIconTitle: 'Light',
  stealthIconTitle: 'Stealth',
  prideIconTitle: 'Pride',
  ukraineIconTitle: '#SupportUkraine',
  premiumLightIconTitle: 'Default (Premium Light)',
  premiumDarkIconTitle: 'Premium Dark',
  santaIconTitle: 'Santa',
};
