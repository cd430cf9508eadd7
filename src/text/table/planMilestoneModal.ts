export const planMilestoneModal = {};
