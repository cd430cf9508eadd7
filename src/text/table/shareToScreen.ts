import { isIOS } from '@/platform/device';

export const shareToScreen = {
  saveToDevice: 'Save to device',
  community: 'Community',
  iMessage: 'iMessage',
  whatsapp: 'WhatsApp',
  instagramStory: 'Instagram Story',
  sendToKelvo: 'Send to Kelvo',
  more: 'More',
  saveImageSuccessToast: 'Saved image to device',
  saveImageErrorToast: 'Error saving image to device',
  permissionsBlockedTitle: 'Permissions Blocked',
  galleryPermissionsBlockedMessage: () =>
    `Please enable ${isIOS() ? 'photo library' : 'storage'} access for the Kelvo app in your device settings`,
  cameraPermissionsBlockedMessage: () => 'Please enable camera access for the Kelvo app in your device settings',
  confirmationModalTitle: 'Save to device?',
  confirmationModalMessage: 'Would you like to save your creation to your device before finishing?',
  continueWithoutSaving: 'Continue without saving',
};
