export const coachIntroduction = {};
