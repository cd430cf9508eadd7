export const toggleCard = {
  optional: '(optional)',
  recommended: '(recommended)',
};
