import { turboModule } from '../support/nativeHalf';

turboModule('FBAppEventsLogger', {
  getConstants: () => ({
    AppEvents: { CompletedRegistration: 'fb_mobile_complete_registration' },
    AppEventParams: { RegistrationMethod: 'fb_registration_method' },
  }),
});
turboModule('FBSettings', { setAdvertiserTrackingEnabled: async () => true });
turboModule('FBAccessToken');
