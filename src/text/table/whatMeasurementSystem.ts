import type { UnitOfMeasurementV2 } from '@/api/enums';

export const whatMeasurementSystem = {
  title: 'Which units would you like your plan to be displayed in?',
  accountEditTitle: 'Units of Measure',
  preferredUnit: 'Units of Measure',
  preferredPlanGeneration: 'Plan generation unit',
  preferredPlanGenerationInfo: 'Changing your preferred plan unit will re-generate your plan',
  optimizedFor: 'Optimized for',
  displaySwitch: 'Display my plan in a different unit',
  displayedUnit: 'Displayed Unit',
  workoutTargets: 'Workout Targets',
  paceHint: (uom: UnitOfMeasurementV2) =>
    `Display your workout targets in ${uom === 'KILOMETERS' ? 'min/km (e.g. 5:00/km)' : 'min/mi (e.g. 8:00/mi)'}`,
  rpeHint: 'Display your workout targets in RPE (e.g., RPE 4)',
  subtitle: 'Choose your preferred option (you can change this later)',
  updateBtn: 'Update',
  continueBtn: 'Continue',
  disabledText: ' - Update plan to enable',
  infoText:
    'Our plans are currently optimized for km, but we will convert these into miles if you’d prefer. We also convert paces too, so you’d see ‘1.3mi @ 8:00/mi’ rather than ‘2km @ 5:00/km’ for example. You’ll be able to easily change this from within the app if you need!',
  noUom: 'No UOM',
};
