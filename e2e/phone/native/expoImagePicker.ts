import { expoModule } from '../support/nativeHalf';

const granted = async () => ({ status: 'granted', granted: true, canAskAgain: true, expires: 'never' });

export const imagePicker = expoModule('ExponentImagePicker', {
  requestCameraPermissionsAsync: granted,
  requestMediaLibraryPermissionsAsync: granted,
});
