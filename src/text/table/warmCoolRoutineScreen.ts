export const warmCoolRoutineScreen = {};
