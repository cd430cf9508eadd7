export const createManualActivity = {};
