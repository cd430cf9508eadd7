import { turboModule } from '../support/nativeHalf';

export const facebookEvents = turboModule('FBAppEventsLogger', {
  getConstants: () => ({
    AppEvents: { CompletedRegistration: 'fb_mobile_complete_registration' },
    AppEventParams: { RegistrationMethod: 'fb_registration_method' },
  }),
});
export const facebookSettings = turboModule('FBSettings', { setAdvertiserTrackingEnabled: async () => true });
turboModule('FBAccessToken');
