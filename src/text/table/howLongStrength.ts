export const howLongStrength = {};
