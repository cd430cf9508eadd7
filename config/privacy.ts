import type { ExpoConfig } from 'expo/config';

const APP = 'AppFunctionality';
const ANALYTICS = 'Analytics';
const MARKETING = 'DeveloperAdvertising';

/** What the app sends of a runner, and what for. Each is kept under their account. */
const COLLECTED: Record<string, string[]> = {
  // The account, and what its runner tells the coach and others.
  Name: [APP, ANALYTICS],
  EmailAddress: [APP, ANALYTICS, MARKETING],
  OtherDataTypes: [APP], // date of birth and gender
  PhotosorVideos: [APP],
  OtherUserContent: [APP],
  CustomerSupport: [APP],
  // Recorded runs with their way and heart rate; the weather asks for the rough position only.
  Fitness: [APP],
  Health: [APP],
  PreciseLocation: [APP],
  CoarseLocation: [APP],
  UserID: [APP, ANALYTICS, MARKETING],
  DeviceID: [APP, ANALYTICS, MARKETING],
  ProductInteraction: [APP, ANALYTICS, MARKETING],
  CrashData: [APP],
  PerformanceData: [APP],
  OtherDiagnosticData: [APP],
};

/** What the attribution and advertising services get of a runner who allows it. */
const TRACKED = ['UserID', 'DeviceID', 'ProductInteraction'];

/**
 * The App Store's privacy manifest. What the app sends anew belongs here, and in the store's own questions. Libraries add
 * theirs, and the reasons for the system's functions that they call.
 */
export const privacy: NonNullable<ExpoConfig['ios']>['privacyManifests'] = {
  NSPrivacyTracking: true,
  // iOS cuts these off until tracking is allowed. The attribution service's must not be here: it brings the links, too.
  NSPrivacyTrackingDomains: ['ep1.facebook.com'],
  NSPrivacyAccessedAPITypes: [
    {
      NSPrivacyAccessedAPIType: 'NSPrivacyAccessedAPICategoryUserDefaults',
      // Shared with the run's card.
      NSPrivacyAccessedAPITypeReasons: ['1C8F.1'],
    },
  ],
  NSPrivacyCollectedDataTypes: Object.entries(COLLECTED).map(([type, purposes]) => ({
    NSPrivacyCollectedDataType: `NSPrivacyCollectedDataType${type}`,
    NSPrivacyCollectedDataTypeLinked: true,
    NSPrivacyCollectedDataTypeTracking: TRACKED.includes(type),
    NSPrivacyCollectedDataTypePurposes: purposes.map((purpose) => `NSPrivacyCollectedDataTypePurpose${purpose}`),
  })),
};
