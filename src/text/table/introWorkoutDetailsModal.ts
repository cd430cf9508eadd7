export const introWorkoutDetailsModal = {};
