export const changeIconScreen = {
  title: 'App Icon',
  updated: 'App Icon Updated',
  whiteIconTitle: 'Classic',
  lightIconTitle: 'Light',
  stealthIconTitle: 'Stealth',
  prideIconTitle: 'Pride',
  ukraineIconTitle: '#SupportUkraine',
  premiumLightIconTitle: 'Default (Premium Light)',
  premiumDarkIconTitle: 'Premium Dark',
  santaIconTitle: 'Santa',
};
