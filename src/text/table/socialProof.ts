export const socialProof = {};
