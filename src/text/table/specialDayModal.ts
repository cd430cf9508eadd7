export const specialDayModal = {};
