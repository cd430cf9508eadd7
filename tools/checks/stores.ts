/** What the stores would refuse, or want a reason or a film for, in the generated Android and iOS projects. */
import assert from 'node:assert/strict';
import { spawnSync } from 'node:child_process';
import { globSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

import { getConfig } from 'expo/config';

function read(pattern: string): string {
  const [file] = globSync(pattern);
  assert(file, `${pattern} is missing`);
  return readFileSync(file, 'utf8');
}

const values = () =>
  getConfig('.', { skipPlugins: true }).exp.extra?.buildConfig as Record<
    'BUILD_NUMBER' | 'HEALTH_CONNECT' | 'LOCAL_BACKEND',
    string
  >;

/** Libraries bring permissions of their own, which the build adds unless the app's manifest removes them. */
function checkPermissions() {
  const manifest = read('android/app/src/main/AndroidManifest.xml');
  const isRemoved = (name: string) => manifest.includes(`"android.permission.${name}" tools:node="remove"`);
  for (const name of [
    'FOREGROUND_SERVICE_MEDIA_PLAYBACK',
    'READ_MEDIA_AUDIO',
    'READ_MEDIA_IMAGES',
    'READ_MEDIA_VIDEO',
    'READ_MEDIA_VISUAL_USER_SELECTED',
  ]) {
    assert(isRemoved(name), `Android asks for ${name}`);
  }
  assert(!manifest.includes('"mediaPlayback"'), 'A service for playing media would need its permission');
  const asksForHealth = /permission\.health\.|HEALTH_PERMISSIONS|health\.ACTION_SHOW/.test(manifest);
  assert(asksForHealth === Boolean(values().HEALTH_CONNECT), 'Android asks for health data that nothing reads');

  // Android refuses for good what the manifest doesn't name, and the runner would be sent to settings that lack it.
  const declared = [manifest, ...globSync('node_modules/{*,@*/*}/android/src/main/AndroidManifest.xml').map(read)];
  const asked = globSync('src/platform/**/index.ts').flatMap((file) => read(file).match(/permission\.[A-Z_]+/g) ?? []);
  assert(asked.length > 0, 'The app asks for no permission');
  for (const name of new Set(asked)) {
    const isDeclared = declared.some((text) => text.includes(`android.${name}"`)) && !isRemoved(name.split('.')[1]!);
    assert(isDeclared, `The app asks for ${name}, which its manifest doesn't name`);
  }
}

function checkBuildNumber() {
  const number = values().BUILD_NUMBER;
  assert(read('android/app/build.gradle').includes(`versionCode ${number}\n`), 'Android has another build number');
  for (const plist of globSync('ios/*/Info.plist')) {
    const own = /CFBundleVersion<\/key>\s*<string>(.*?)</.exec(read(plist))?.[1];
    assert.equal(own, number, `${plist} has another build number`);
  }
}

/** Runs what both systems' builds run to read the settings that the app carries, in an environment that says otherwise. */
function checkOwnValues() {
  const scripts = 'node_modules/expo-constants/scripts';
  const out = mkdtempSync(join(tmpdir(), 'values-'));
  const xcode = {
    ...{ PROJECT_DIR: 'ios/Pods', PODS_ROOT: resolve('ios/Kelvo'), PROJECT_ROOT: resolve('.') },
    ...{ CONFIGURATION: 'Release', CONFIGURATION_BUILD_DIR: out, BUNDLE_FORMAT: 'shallow' },
  };
  const build = (command: string, args: string[], settings = {}) =>
    spawnSync(command, args, {
      env: { ...process.env, KELVO_CONFIG: 'another', BUILD_NUMBER: '1', ...settings },
      encoding: 'utf8',
    });
  const numberIn = (file: string) => JSON.parse(read(join(out, file))).extra.buildConfig.BUILD_NUMBER as string;

  try {
    const gradle = read('android/build.gradle');
    const [, option, file] = /\['node', '(-r)', "\$rootDir\/(.*?)"/.exec(gradle) ?? [];
    assert(option && file, 'Android builds the app for whatever the environment says');
    build('node', [option, resolve('android', file), `${scripts}/getAppConfig.js`, '.', out, 'android']);
    assert.equal(numberIn('app.config'), values().BUILD_NUMBER, 'Android carries other settings than it was made for');

    const script = [`${scripts}/get-app-config-ios.sh`];
    build('bash', script, xcode);
    const carried = numberIn('EXConstants.bundle/app.config');
    assert.equal(carried, values().BUILD_NUMBER, 'iOS carries other settings than it was made for');

    const isLocal = Boolean(values().LOCAL_BACKEND);
    const archive = build('bash', script, { ...xcode, ACTION: 'install' });
    assert.equal(/^error: .*LOCAL_BACKEND,/m.test(archive.stderr) && archive.status === 1, isLocal);
    assert.equal(/hasTask\(':app:bundleRelease'\)\) throw .*LOCAL_BACKEND,/.test(gradle), isLocal);
  } finally {
    rmSync(out, { recursive: true });
  }
}

function checkIcons() {
  for (const icon of globSync('ios/Kelvo/Images.xcassets/*.appiconset/*.png')) {
    const colourType = readFileSync(icon)[25];
    assert.equal(colourType, 2, `${icon} has an alpha channel`);
  }
}

/** Everybody has the debug key: whoever signs with it could replace the app. */
function checkReleaseKey() {
  const release = /buildTypes \{.*?\n {8}release \{(.*?)\n {8}\}/s.exec(read('android/app/build.gradle'))?.[1] ?? '';
  const keys = [...release.matchAll(/^ *(if \(releaseKeystore\) )?signingConfig signingConfigs\.(\w+)$/gm)];
  const [, needsKey, key] = keys.at(-1) ?? [];
  assert(needsKey && key === 'release', 'Releases for Android are signed with the debug key');
}

/** iOS ends a run or falls silent without one of these, and the store refuses any other. */
function checkBackgroundModes() {
  const modes = /UIBackgroundModes<\/key>\s*<array>(.*?)<\/array>/s.exec(read('ios/Kelvo/Info.plist'))?.[1] ?? '';
  assert.deepEqual([...modes.matchAll(/<string>(.*?)</g)].map(([, mode]) => mode).sort(), [
    'audio',
    'bluetooth-central',
    'location',
    'remote-notification',
  ]);
}

function checkPrivacy() {
  const privacy = read('ios/Kelvo/PrivacyInfo.xcprivacy');
  const asksToTrack = read('ios/Kelvo/Info.plist').includes('NSUserTrackingUsageDescription');
  const tracks = /NSPrivacyTracking<\/key>\s*<true\/>/.test(privacy);
  const hasDomain = /NSPrivacyTrackingDomains<\/key>\s*<array>\s*<string>\w/.test(privacy);
  assert(
    tracks === asksToTrack && hasDomain === tracks,
    'The privacy manifest must say that the app tracks, and where',
  );
  assert(privacy.includes('NSPrivacyCollectedDataTypePreciseLocation'), "The privacy manifest hides the runs' routes");

  // One for the app and one for the run's card, each in its own program. Two in one would end the build.
  const phases = read('ios/*.xcodeproj/project.pbxproj').match(/isa = PBXResourcesBuildPhase;.*?\);/gs) ?? [];
  const manifests = phases.map((phase) => phase.split('PrivacyInfo.xcprivacy').length - 1);
  assert.deepEqual(manifests, [1, 1], 'The app or its card comes without a privacy manifest');
}

export function checkStores(): void {
  checkPermissions();
  checkBuildNumber();
  checkOwnValues();
  checkIcons();
  checkReleaseKey();
  checkBackgroundModes();
  checkPrivacy();
}
