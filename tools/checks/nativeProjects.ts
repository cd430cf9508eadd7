/** What the generated Android and iOS projects must hold for the app to start and look as it should. */
import assert from 'node:assert/strict';
import { execSync } from 'node:child_process';
import { globSync, readFileSync } from 'node:fs';
import { basename } from 'node:path';

import { getConfig } from 'expo/config';

import { TEXT_TYPES } from '../../src/ui/AppText/textTypes.ts';

function read(pattern: string): string {
  const [file] = globSync(pattern);
  assert(file, `${pattern} is missing`);
  return readFileSync(file, 'utf8');
}

/** iOS finds a face by the PostScript name inside its file, whatever the file is called. */
function postScriptName(file: string): string | undefined {
  const font = readFileSync(file);
  const tables = Array.from({ length: font.readUInt16BE(4) }, (_, place) => 12 + place * 16);
  const names = font.readUInt32BE(tables.find((table) => font.toString('latin1', table, table + 4) === 'name')! + 8);
  const records = Array.from({ length: font.readUInt16BE(names + 2) }, (_, place) => names + 6 + place * 12);
  const record = records.find((at) => font.readUInt16BE(at + 6) === 6);
  if (!record) return undefined;
  const start = names + font.readUInt16BE(names + 4) + font.readUInt16BE(record + 10);
  return font.toString('latin1', start, start + font.readUInt16BE(record + 8)).replaceAll('\0', '');
}

function checkFonts() {
  const faces = new Set([
    ...Object.values(TEXT_TYPES).map(({ fontFamily }) => fontFamily),
    ...globSync('assets/fonts/*.ttf').map((file) => basename(file, '.ttf')),
  ]);
  const application = read('android/app/src/main/java/**/MainApplication.kt');
  for (const face of faces) {
    const family = new RegExp(`addCustomFont\\(this, "${face}", R\\.font\\.(\\w+)\\)`).exec(application)?.[1];
    assert(family, `Android doesn't know the font ${face}`);
    const file = /@font\/(\w+)/.exec(read(`android/app/src/main/res/font/${family}.xml`))?.[1];
    assert.equal(postScriptName(`android/app/src/main/res/font/${file}.ttf`), face);

    assert(read('ios/Kelvo/Info.plist').includes(`<string>${face}.ttf</string>`), `iOS doesn't know the font ${face}`);
    assert(read('ios/*.xcodeproj/project.pbxproj').includes(`${face}.ttf in Resources`), `iOS doesn't carry ${face}`);
    assert.equal(postScriptName(`assets/fonts/${face}.ttf`), face);
  }
}

/** Firebase ends the app at its launch for a key of another form. */
function checkFirebaseKeys() {
  const keys = [
    /"current_key": *"(.*?)"/.exec(read('android/app/google-services.json')),
    /API_KEY<\/key>\s*<string>(.*?)</.exec(read('ios/*/GoogleService-Info.plist')),
  ];
  for (const key of keys) assert(/^A[\w-]{38}$/.test(key?.[1] ?? ''), 'A Firebase key is "A" and 38 more characters');
}

function checkLocalBackend() {
  const isLocal = Boolean(getConfig('.', { skipPlugins: true }).exp.extra?.buildConfig.LOCAL_BACKEND);
  const hasDomains = read('ios/Kelvo/Kelvo.entitlements').includes('associated-domains');
  assert(hasDomains !== isLocal, 'Links open the app, except where a simulator would need a certificate for them');
  const plist = read('ios/Kelvo/Info.plist');
  // The second key, whatever its value, would make iOS ignore the first.
  const onIOS = /NSAllowsArbitraryLoads<\/key>\s*<true/.test(plist) && !plist.includes('NSAllowsLocalNetworking');
  const onAndroid = read('android/app/src/main/AndroidManifest.xml').includes('usesCleartextTraffic="true"');
  assert(onIOS === isLocal && onAndroid === isLocal, 'Builds for the local backend, and only they, speak plain HTTP');
}

/** Without any of these, a run ends or falls silent when the phone is locked. */
function checkRecording() {
  const manifest = read('android/app/src/main/AndroidManifest.xml');
  for (const permission of ['ACCESS_FINE_LOCATION', 'FOREGROUND_SERVICE_LOCATION', 'POST_NOTIFICATIONS']) {
    assert(manifest.includes(`android.permission.${permission}"`), `Android lacks ${permission}`);
  }
  const plist = read('ios/Kelvo/Info.plist');
  const modes = /UIBackgroundModes<\/key>\s*<array>(.*?)<\/array>/s.exec(plist)?.[1] ?? '';
  for (const mode of ['audio', 'bluetooth-central', 'location', 'remote-notification']) {
    assert(modes.includes(`>${mode}<`), `iOS doesn't let the app go on for "${mode}" behind a locked screen`);
  }
  assert(/NSSupportsLiveActivities<\/key>\s*<true/.test(plist), 'iOS shows no live activity');
  assert(read('ios/ExpoWidgetsTarget/index.swift').includes('WidgetLiveActivity()'), 'iOS cannot draw a live activity');
}

/** Without these, no treadmill is found, or its safety key goes unheard with the screen locked. */
function checkBluetooth() {
  const manifest = read('android/app/src/main/AndroidManifest.xml');
  for (const permission of ['BLUETOOTH_SCAN', 'BLUETOOTH_CONNECT']) {
    assert(manifest.includes(`android.permission.${permission}"`), `Android lacks ${permission}`);
  }
  assert(manifest.includes('"neverForLocation"'), 'With its location off, Android finds no treadmill');
}

/** iOS ends an app that asks for something without saying why, be it a library that asks. */
function checkPurposes() {
  const plist = read('ios/Kelvo/Info.plist');
  for (const thing of [
    'BluetoothAlways',
    'Camera',
    'HealthShare',
    'HealthUpdate',
    'LocalNetwork',
    'LocationAlwaysAndWhenInUse',
    'LocationWhenInUse',
    'Microphone',
    'Motion',
    'PhotoLibrary',
    'PhotoLibraryAdd',
    'UserTracking',
  ]) {
    const purpose = new RegExp(`<key>NS${thing}UsageDescription</key>\\s*<string>(.*?)<`).exec(plist)?.[1];
    assert(purpose && !purpose.includes('PRODUCT_NAME'), `iOS isn't told what NS${thing}UsageDescription is for`);
  }
}

/** Swift refuses a module that one file of the app takes as "internal", as the list of Expo's modules does, and another not. */
function checkImports() {
  const command = 'expo-modules-autolinking resolve --platform apple --json';
  const { modules } = JSON.parse(execSync(command, { encoding: 'utf8' })) as {
    modules: { swiftModuleNames: string[] }[];
  };
  const names = modules.flatMap(({ swiftModuleNames }) => swiftModuleNames);
  assert(names.includes('ExpoNotifications'), "Expo's modules have no names");
  for (const file of globSync('ios/Kelvo/*.swift')) {
    const bare = [...read(file).matchAll(/^import (\w+)/gm)].find(([, name]) => names.includes(name!));
    assert(!bare, `${file} must say "internal ${bare?.[0]}"`);
  }
}

/** Without these, a run that iOS has ended stays silent until it is opened, and is then recorded twice. */
function checkUnseenStart() {
  const starts = read('ios/Kelvo/AppDelegate.swift').includes('{ self.startUnseen() }');
  const showsWhatRuns = read('ios/Kelvo/SceneDelegate.swift').includes('shown.rootViewController = content');
  assert(starts && showsWhatRuns, 'iOS starts the app behind others without its JavaScript');
}

/** Without these, no television is found. */
function checkCasting() {
  assert(
    read('ios/Kelvo/AppDelegate.swift').includes('GCKCastContext.setSharedInstance'),
    'iOS does not start casting',
  );
  assert(read('ios/Kelvo/Info.plist').includes('_googlecast._tcp'), 'iOS may not look for televisions');
  const manifest = read('android/app/src/main/AndroidManifest.xml');
  const provider = /cast\.framework\.OPTIONS_PROVIDER_CLASS_NAME" android:value="(.*?)"/.exec(manifest)?.[1];
  assert(provider, 'Android does not start casting');
  const kept = read('android/app/proguard-rules.pro');
  assert(kept.includes(`-keep class ${provider} { *; }`), 'A release build for Android does not start casting');
}

/** Libraries bring permissions of their own, which the build adds unless the app's manifest overrules them. */
function checkUnusedPermissions() {
  const manifest = read('android/app/src/main/AndroidManifest.xml');
  const entryOf = (name: string) => new RegExp(`<uses-permission [^>]*\\.${name}"[^>]*>`).exec(manifest)?.[0] ?? '';
  for (const name of ['DOWNLOAD_WITHOUT_NOTIFICATION', 'SYSTEM_ALERT_WINDOW']) {
    assert(entryOf(name).includes('tools:node="remove"'), `Android asks for ${name}`);
  }
  for (const name of ['READ_EXTERNAL_STORAGE', 'WRITE_EXTERNAL_STORAGE']) {
    assert(entryOf(name).includes('maxSdkVersion="32"'), `Only the gallery of older Androids needs ${name}`);
  }
}

/** A second receiver on Android would take the others' messages, and without its library iOS has no registration token. */
function checkPushMessages() {
  const hasMessaging = (system: string) =>
    execSync(`expo-modules-autolinking react-native-config --platform ${system} --json`, {
      encoding: 'utf8',
    }).includes('"@react-native-firebase/messaging"');
  assert(!hasMessaging('android') && hasMessaging('ios'), "Firebase's own receiver is for iOS alone");

  const receiver = read('android/app/src/main/java/**/IntercomFirebaseMessagingService.kt');
  assert(receiver.includes('IterableFirebaseMessagingService.handleMessageReceived'), 'Marketing messages get lost');
  assert(read('ios/Kelvo/AppDelegate.swift').includes('IterableAPI.register(token'), 'iOS gets no marketing messages');
}

/** Without this, a link or a message opens an app that Android has ended at its first screen. */
function checkIntents() {
  const [, handler, another] = read('android/app/src/main/java/**/MainActivity.kt').split('fun onNewIntent(');
  assert(
    handler?.includes('setIntent(intent)') && !another,
    'Android must keep the intent that brings the runner back',
  );
}

/** A library that says otherwise would end the build. */
function checkMirroring() {
  const application = /<application .*?>/.exec(read('android/app/src/main/AndroidManifest.xml'))?.[0] ?? '';
  assert(
    application.includes('supportsRtl="false"') && /tools:replace="[^"]*android:supportsRtl/.test(application),
    'Android may mirror the app, or refuse to build it beside a library that can be mirrored',
  );
}

/** Without this, a remote or a keyboard that connects throws the runner back to the first screen. */
function checkWindow() {
  const changes = /android:name="\.MainActivity" android:configChanges="(.*?)"/.exec(
    read('android/app/src/main/AndroidManifest.xml'),
  )?.[1];
  assert(changes?.split('|').includes('navigation'), 'A Bluetooth remote closes the window on Android');
}

function checkNavigationBar() {
  const styles = read('android/app/src/main/res/values/styles.xml');
  assert(
    /android:enforceNavigationBarContrast"[^>]*>false</.test(styles),
    "Android's navigation bar isn't transparent",
  );
}

/** One icon stands on the home screen, and whichever it is, the app's links open the app. */
function checkHomeIcons() {
  const icons = globSync('assets/app/icons/*-background.png').map((file) => basename(file, '-background.png'));
  const [activity = '', ...entries] = read('android/app/src/main/AndroidManifest.xml').split('<activity-alias');
  for (const icon of icons) {
    read(`android/app/src/main/res/mipmap-xxhdpi/ic_launcher_foreground_${icon}.png`);
    read(`ios/Kelvo/Images.xcassets/*.appiconset/${icon}.png`);
    assert(
      entries.some((entry) => entry.includes(`@mipmap/ic_launcher_${icon}"`)),
      `Android's launcher has no entry for the icon ${icon}`,
    );
  }
  assert(
    entries.every((entry) => !entry.includes('category.LAUNCHER') || /^[^>]*android:exported="true"/.test(entry)),
    "Android's launcher can't open an icon that isn't exported",
  );
  const shown = entries.filter((entry) => /android:enabled="true"/.test(entry));
  assert(
    shown.length === 1 && !activity.includes('category.LAUNCHER') && /<data android:scheme="(?!https")/.test(activity),
    "Android's launcher must show one icon, and the links belong to the activity itself",
  );
}

export function checkNativeProjects(): void {
  checkPushMessages();
  checkIntents();
  checkImports();
  checkPurposes();
  checkMirroring();
  checkWindow();
  checkHomeIcons();
  checkNavigationBar();
  checkUnusedPermissions();
  checkBluetooth();
  checkCasting();
  checkRecording();
  checkUnseenStart();
  checkFonts();
  checkFirebaseKeys();
  checkLocalBackend();
}
