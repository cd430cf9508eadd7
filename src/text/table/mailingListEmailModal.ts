export const mailingListEmailModal = {};
