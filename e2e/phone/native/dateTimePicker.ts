import { turboModule } from '../support/nativeHalf';

export const datePicker = turboModule('RNCDatePicker');
turboModule('RNCTimePicker');
turboModule('RNCMaterialDatePicker');
turboModule('RNCMaterialTimePicker');
