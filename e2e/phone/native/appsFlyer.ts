import { turboModule } from '../support/nativeHalf';

export const appsFlyer = turboModule('RNAppsFlyer', {
  setCustomerUserId: (_id, done) => done(),
  setOneLinkCustomDomains: (_domains, done) => done(),
});
turboModule('PCAppsFlyer');
