export const kelvoLabs = {
  subtitle:
    'Kelvo Labs is where we test new features and ideas, the features are experimental and may not be fully functional. Turning on Kelvo Labs will enable these features for you.',
  cellLabel: 'Kelvo Labs',
  cellInfo: 'Experimental features',
};
