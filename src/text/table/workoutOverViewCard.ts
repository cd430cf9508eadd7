export const workoutOverViewCard = {};
