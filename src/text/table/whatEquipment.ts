export const whatEquipment = {};
