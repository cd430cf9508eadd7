export const whatBaseUOM = {
  title: 'Which units would you like your plan to be generated in?',
  info: 'Choose the unit you would like your plan to be generated with. It is best to choose the same unit that you would like your plan to be displayed in.',
  options: {
    miles: {
      label: 'Optimized for Miles',
      info: 'Example: Tempo 2mi',
    },
    kilometers: {
      label: 'Optimized for Kilometers',
      info: 'Example: Tempo 3km',
    },
  },
};
