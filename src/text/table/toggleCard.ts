export const toggleCard = {};
