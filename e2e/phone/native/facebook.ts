import { turboModule } from '../support/nativeHalf';

export const adEvents = turboModule('FBAppEventsLogger', {
  getConstants: () => ({
    AppEvents: { CompletedRegistration: 'fb_mobile_complete_registration' },
    AppEventParams: { RegistrationMethod: 'fb_registration_method' },
  }),
});
export const adSettings = turboModule('FBSettings', { setAdvertiserTrackingEnabled: async () => true });
turboModule('FBAccessToken');
