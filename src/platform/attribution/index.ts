import appsFlyer, { AppsFlyerConsent } from 'react-native-appsflyer';

import type { Attribution } from './types';

export type { Attribution, AttributionDeepLink } from './types';

const UNDER_GDPR = true;

export const attribution: Attribution = {
  onDeepLink: (listener) => appsFlyer.onDeepLink(listener),
  setConsent: ({ dataUsage, adsPersonalisation }) =>
    appsFlyer.setConsentData(new AppsFlyerConsent(UNDER_GDPR, dataUsage, adsPersonalisation)),
  async initialise({ developerKey, appleId, waitForTrackingAnswerSeconds }) {
    await appsFlyer.initSdk({
      devKey: developerKey,
      appId: appleId,
      isDebug: false,
      onInstallConversionDataListener: true,
      onDeepLinkListener: true,
      timeToWaitForATTUserAuthorization: waitForTrackingAnswerSeconds,
      manualStart: true,
    });
  },
  setLinkDomains: (domains) =>
    new Promise((resolve, reject) => appsFlyer.setOneLinkCustomDomains(domains, () => resolve(), reject)),
  setCustomerId: (id) => new Promise((resolve) => appsFlyer.setCustomerUserId(id, () => resolve())),
  start: () => appsFlyer.startSdk(),
  async logEvent(name, values = {}) {
    await appsFlyer.logEvent(name, values);
  },
};
