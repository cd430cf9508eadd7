export const shareYourPlanScreen = {};
