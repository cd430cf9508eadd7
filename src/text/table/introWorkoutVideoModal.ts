export const introWorkoutVideoModal = {};
