export const whatMeasurementSystem = {};
