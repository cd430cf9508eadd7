import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import type { ExpoConfig } from 'expo/config';

import type developmentValues from './config/development.json';
import { privacy } from './config/privacy.ts';

type BuildValues = typeof developmentValues;

const COD_BLACK = '#161616';

const LOCATION_PURPOSE =
  'Kelvo uses your location to record the route, distance and pace of your runs. Rounded to about a kilometre, it also tells the weather and the town you train in.';
const PHOTOS_PURPOSE = 'Kelvo uses your photos for your profile, your posts and the cards you share.';
const MOTION_PURPOSE = 'Kelvo uses your motion to start, pause and resume a run by itself.';

const environment = process.env.KELVO_CONFIG ?? 'development';

/**
 * Build-time values come from config/<name>.json, chosen by KELVO_CONFIG ("development" unless set).
 * A variable of the environment named like a value replaces it, so that build machines can pass keys in.
 * KELVO_HOST names this machine for a real phone, to which "localhost" is itself. KELVO_PORT is where the local backend
 * found a free port.
 */
function readBuildConfig(): BuildValues {
  const values = JSON.parse(readFileSync(join(__dirname, 'config', `${environment}.json`), 'utf8')) as BuildValues;
  const host = process.env.KELVO_HOST || 'localhost';
  const port = process.env.KELVO_PORT || '4100';
  return Object.fromEntries(
    Object.entries(values).map(([key, value]) => [
      key,
      process.env[key] ?? value.replace('//localhost:4100', `//${host}:${port}`),
    ]),
  ) as BuildValues;
}

const values = readBuildConfig();

/** Both stores refuse a build whose number isn't above the last one's. */
const buildNumber = Number(values.BUILD_NUMBER);
if (!(Number.isInteger(buildNumber) && buildNumber > 0)) {
  throw new Error(`BUILD_NUMBER must be a whole number from 1 on, and is "${values.BUILD_NUMBER}"`);
}

/**
 * Android shows Health Connect's screen only to apps that name here what they ask for, and the store wants a reason for
 * each. Set HEALTH_CONNECT together with the gate "health_connect_sync", once the app reads these records.
 */
const HEALTH_CONNECT_PERMISSIONS = [
  'DISTANCE',
  'ELEVATION_GAINED',
  'EXERCISE',
  'HEART_RATE',
  'POWER',
  'SPEED',
  'STEPS',
  'TOTAL_CALORIES_BURNED',
].map((type) => `android.permission.health.READ_${type}`);

/** The store asks for a reason for each of these, or a film. Libraries and the project's template bring them. */
const UNUSED_PERMISSIONS = [
  // The system's own picker needs none, and saving a picture neither.
  'READ_MEDIA_AUDIO',
  'READ_MEDIA_IMAGES',
  'READ_MEDIA_VIDEO',
  'READ_MEDIA_VISUAL_USER_SELECTED',
  // Behind a locked screen, the run's own service keeps the cues going.
  'FOREGROUND_SERVICE_MEDIA_PLAYBACK',
  'DOWNLOAD_WITHOUT_NOTIFICATION',
  'SYSTEM_ALERT_WINDOW',
].map((name) => `android.permission.${name}`);

/** Release builds for Android drop and rename what no code calls. These are found by their names. */
const KEPT_CLASSES = [
  // Casting starts with it.
  'com.reactnative.googlecast.GoogleCastOptionsProvider',
  // The attribution service calls itself so, and asks the store for the link that led to the app.
  'com.appsflyer.**',
  'kotlin.jvm.internal.**',
  'com.android.installreferrer.**',
];

/** Web addresses that open the app. */
const linkHosts = [
  `${values.AF_DEEPLINK_JOIN}.${values.WEB_DOMAIN}`,
  `${values.AF_DEEPLINK_CLUB}.${values.WEB_DOMAIN}`,
  `${values.AF_DEEPLINK_JOIN_DOMAIN}.${values.SHORT_LINK_DOMAIN}`,
  `${values.AF_DEEPLINK_CLUB_DOMAIN}.${values.SHORT_LINK_DOMAIN}`,
  values.MARKETING_CLICK_HOST,
].filter(Boolean);

/** Without a certificate to check signatures with, the app takes no code over the air. It looks for it by itself. */
const updates: ExpoConfig['updates'] =
  values.UPDATES_URL && values.UPDATES_CERTIFICATE
    ? {
        url: values.UPDATES_URL,
        codeSigningCertificate: values.UPDATES_CERTIFICATE,
        codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
        checkAutomatically: 'NEVER',
      }
    : { enabled: false };

/** The local backend speaks plain HTTP, which both systems refuse unless the build allows it. */
const speaksPlainHttp = Boolean(values.LOCAL_BACKEND);

const transportSecurity = speaksPlainHttp
  ? {
      NSAppTransportSecurity: { NSAllowsArbitraryLoads: true },
      NSLocalNetworkUsageDescription: 'This build of Kelvo talks to the backend on your computer.',
    }
  : // Other builds under development still load their code from the bundler.
    { NSAppTransportSecurity: { NSAllowsLocalNetworking: values.STAGE !== 'production' } };

/** Each face is a family of its own, under the name of its file. */
const FONT_WEIGHTS = {
  'Inter-Regular': 400,
  'Inter-Medium': 500,
  'Inter-SemiBold': 600,
  'Inter-Bold': 700,
  'Inter-BoldItalic': 700,
  'Manrope-Medium': 500,
  'Manrope-SemiBold': 600,
  'Manrope-Bold': 700,
  'Manrope-ExtraBold': 800,
};
const fontFile = (name: string) => `./assets/fonts/${name}.ttf`;

const fonts = {
  ios: { fonts: Object.keys(FONT_WEIGHTS).map(fontFile) },
  // Given bare files, Android would look for "Inter-Bold_bold.ttf" for a bold text, and fall back to its own font.
  android: {
    fonts: Object.entries(FONT_WEIGHTS).map(([name, weight]) => ({
      fontFamily: name,
      fontDefinitions: [{ path: fontFile(name), weight, style: name.endsWith('Italic') ? 'italic' : 'normal' }],
    })),
  },
};

/** The home-screen icons beside the default one. The phone knows each by its file's name with a capital. */
const otherIcons = [
  'premiumdarkicon',
  'whiteicon',
  'lighticon',
  'stealthicon',
  'prideicon',
  'ukraineicon',
  'santaicon23',
].map((name) => ({
  name: name[0]!.toUpperCase() + name.slice(1),
  ios: `./assets/app/icons/${name}.png`,
  android: {
    foregroundImage: `./assets/app/icons/${name}-foreground.png`,
    backgroundImage: `./assets/app/icons/${name}-background.png`,
  },
}));

const config: ExpoConfig = {
  name: 'Kelvo',
  slug: 'kelvo',
  version: '1.0.0',
  scheme: values.APP_ID,
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  icon: './assets/app/icon.png',
  runtimeVersion: { policy: 'appVersion' },
  updates,
  ios: {
    bundleIdentifier: values.APP_ID,
    buildNumber: String(buildNumber),
    appleTeamId: values.APPLE_TEAM_ID || undefined,
    // HTTPS and signing in are exempt. Without this, the store asks at every upload.
    config: { usesNonExemptEncryption: false },
    privacyManifests: privacy,
    googleServicesFile: `./config/firebase/${environment}/GoogleService-Info.plist`,
    // The local backend's are placeholders, for which Xcode would want a certificate even to build for a simulator.
    associatedDomains: values.LOCAL_BACKEND ? undefined : linkHosts.map((host) => `applinks:${host}`),
    infoPlist: {
      NSLocalNetworkUsageDescription: 'Kelvo looks for televisions nearby, to show your classes there.',
      ...transportSecurity,
      // A treadmill's reports and its safety key must be heard with the screen locked, and so must the cues.
      UIBackgroundModes: ['audio', 'bluetooth-central'],
      LSApplicationQueriesSchemes: [
        'instagram',
        'instagram-stories',
        'whatsapp',
        'fb',
        'spotify',
        'itms-apps',
        'itms-watchs',
      ],
    },
  },
  android: {
    package: values.APP_ID,
    versionCode: buildNumber,
    // Drawn behind the system's bars, the app gets no smaller for the keyboard: it moves until the field is in sight.
    softwareKeyboardLayoutMode: 'pan',
    // On these Google's and Microsoft's pages come back; iOS waits for them by itself.
    scheme: [
      values.GOOGLE_ANDROID_CLIENT_ID_DOT_REVERSED,
      values.MICROSOFT_EDGE_ANDROID_REDIRECT_URI.replace(/:.*/, ''),
    ].filter(Boolean),
    permissions: values.HEALTH_CONNECT ? HEALTH_CONNECT_PERMISSIONS : [],
    blockedPermissions: UNUSED_PERMISSIONS,
    googleServicesFile: `./config/firebase/${environment}/google-services.json`,
    adaptiveIcon: { foregroundImage: './assets/app/icon-foreground.png', backgroundColor: '#F4F6F9' },
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: linkHosts.map((host) => ({ scheme: 'https', host })),
      },
    ],
  },
  web: { bundler: 'metro', output: 'single' },
  plugins: [
    [
      'expo-build-properties',
      {
        android: {
          minSdkVersion: 26,
          usesCleartextTraffic: speaksPlainHttp,
          extraProguardRules: KEPT_CLASSES.map((name) => `-keep class ${name} { *; }`).join('\n'),
          manifestQueries: {
            package: ['com.instagram.android', 'com.whatsapp', 'com.facebook.katana', 'com.spotify.music'],
          },
        },
        ios: { useFrameworks: 'static' },
      },
    ],
    ['expo-splash-screen', { image: './assets/app/splash.png', imageWidth: 160, backgroundColor: COD_BLACK }],
    'expo-asset',
    ['expo-font', fonts],
    // The app speaks English only. On an Arabic phone Android would mirror it, and sliders and swiped pages with it.
    ['expo-localization', { supportsRTL: false }],
    './plugins/withAgreeingLibraries',
    'expo-updates',
    // Android takes one set of backup rules, and the attribution service brings its own. Restored secrets read as none.
    ['expo-secure-store', { faceIDPermission: false, configureAndroidBackup: false }],
    'expo-system-ui',
    // Else Android lays a veil in the phone's own theme behind its buttons: a white strip under a dark screen.
    ['expo-navigation-bar', { enforceContrast: false, style: 'light' }],
    'expo-web-browser',
    'expo-mail-composer',
    [
      'expo-audio',
      {
        // iOS ends an app that opens the microphone without it, as the support chat does.
        microphonePermission: 'Kelvo uses the microphone when you dictate a message to our support.',
        recordAudioAndroid: false,
        // On Android it would add a service for the lock screen's player, which the app doesn't have.
        enableBackgroundPlayback: false,
      },
    ],
    [
      'expo-location',
      {
        locationWhenInUsePermission: LOCATION_PURPOSE,
        locationAlwaysAndWhenInUsePermission: LOCATION_PURPOSE,
        locationAlwaysPermission: LOCATION_PURPOSE,
        locationFullAccuracyPermission: 'Without your exact position Kelvo cannot measure distance and pace.',
        motionUsagePermission: MOTION_PURPOSE,
        isIosBackgroundLocationEnabled: true,
        // The run's notification keeps the app "in use", so Android needs no permission for all times.
        isAndroidForegroundServiceEnabled: true,
        androidForegroundServiceIcon: './assets/app/notification.png',
      },
    ],
    ['expo-sensors', { motionPermission: MOTION_PURPOSE }],
    // It adds to what the next one has made, so it stands before.
    './plugins/withCardPrivacy',
    ['expo-widgets', { bundleIdentifier: `${values.APP_ID}.widgets`, groupIdentifier: `group.${values.APP_ID}` }],
    [
      'expo-notifications',
      { icon: './assets/app/notification.png', color: COD_BLACK, enableBackgroundRemoteNotifications: true },
    ],
    [
      'expo-image-picker',
      {
        photosPermission: PHOTOS_PURPOSE,
        cameraPermission: 'Kelvo uses the camera to take photos for your profile and the cards you share.',
        microphonePermission: false,
      },
    ],
    [
      'expo-media-library',
      {
        photosPermission: PHOTOS_PURPOSE,
        savePhotosPermission: 'Kelvo saves the cards of your runs to your photos.',
        granularPermissions: [],
      },
    ],
    [
      'expo-tracking-transparency',
      { userTrackingPermission: 'This tells us which advertisements bring runners to Kelvo.' },
    ],
    [
      '@kingstinct/react-native-healthkit',
      {
        NSHealthShareUsageDescription:
          'Kelvo adds the workouts that your watch and other apps record to your training.',
        NSHealthUpdateUsageDescription: 'Kelvo saves the workouts that you record to Apple Health.',
      },
    ],
    // The screen on which it explains its permissions.
    ...(values.HEALTH_CONNECT ? ['react-native-health-connect'] : []),
    [
      'react-native-ble-manager',
      {
        bluetoothAlwaysPermission: 'Kelvo uses Bluetooth to read your treadmill and set its speed and incline.',
        // Else Android finds no treadmill while the phone's location is off.
        neverForLocation: true,
      },
    ],
    'expo-video',
    'expo-screen-orientation',
    [
      'react-native-google-cast',
      {
        androidPlayServicesCastFrameworkVersion: '22.1.0',
        expandedController: false,
        // The search needs the runner's permission on iOS, so it begins with the app's own list of televisions.
        iosDisableDiscoveryAutostart: true,
        iosStartDiscoveryAfterFirstTapOnCastButton: false,
      },
    ],
    '@react-native-community/datetimepicker',
    '@maplibre/maplibre-react-native',
    [
      '@sentry/react-native/expo',
      {
        organization: process.env.SENTRY_ORG,
        project: process.env.SENTRY_PROJECT,
        disableAutoUpload: !process.env.SENTRY_AUTH_TOKEN,
      },
    ],
    ['@react-native-firebase/app', { ios: { disableSPM: true } }],
    'react-native-appsflyer',
    [
      'react-native-fbsdk-next',
      {
        // Without them the plugin fails, and the app doesn't start.
        appID: values.FACEBOOK_APP_ID || '0',
        clientToken: values.FACEBOOK_CLIENT_TOKEN || 'none',
        displayName: 'Kelvo',
        // Android only; on iOS it waits for the answer to the tracking prompt.
        isAutoInitEnabled: true,
        autoLogAppEventsEnabled: false,
        advertiserIDCollectionEnabled: false,
        iosUserTrackingPermission: false,
      },
    ],
    // Plugins that write files run in reverse order: ours changes what the chat's has written.
    './plugins/withSharedPushMessages',
    ['@intercom/intercom-react-native', { useManualInit: true, intercomRegion: 'EU' }],
    ['./plugins/withOwnValues', { environment }],
    './plugins/withReleaseKey',
    './plugins/withoutBackgroundFetch',
    './plugins/withLaunchSteps',
    './plugins/withUnseenStart',
    './plugins/withNewestIntent',
    './plugins/withSteadyWindow',
    // It changes what the icons' plugin has written, so it too stands before.
    ['./plugins/withHomeIcons', otherIcons],
    ['expo-alternate-app-icons', otherIcons],
    ['./plugins/withRootName', { name: 'MosswingApp' }],
  ],
  experiments: { reactCompiler: true, tsconfigPaths: true, chunking: { mode: 'granular' } },
  // There is no router of Expo's, but it takes src/app for its folder and would say so at every start.
  extra: { buildConfig: values, router: { root: 'src/app' } },
};

export default config;
