import { turboModule } from '../support/nativeHalf';

export const datePicker = turboModule('RNCDatePicker');
export const timePicker = turboModule('RNCTimePicker');
turboModule('RNCMaterialDatePicker');
turboModule('RNCMaterialTimePicker');
