export const paceAdaptability = {};
