import { type ConfigPlugin, withAppBuildGradle } from 'expo/config-plugins';

import { insertAfter } from './insert.ts';

const NEEDS_KEY = `
def releaseKeystore = System.getenv('ANDROID_KEYSTORE')

// The store takes bundles only. An APK without the key has the one of debug builds, and is for trying it out.
gradle.taskGraph.whenReady { graph ->
    if (!releaseKeystore && graph.hasTask(':app:bundleRelease')) {
        throw new GradleException('A bundle for the store needs its key: set ANDROID_KEYSTORE, ANDROID_KEYSTORE_PASSWORD and ANDROID_KEY_ALIAS.')
    }
}
`;

const RELEASE_KEY = `        if (releaseKeystore) {
            release {
                storeFile file(releaseKeystore)
                storePassword System.getenv('ANDROID_KEYSTORE_PASSWORD')
                keyAlias System.getenv('ANDROID_KEY_ALIAS')
                keyPassword System.getenv('ANDROID_KEY_PASSWORD') ?: System.getenv('ANDROID_KEYSTORE_PASSWORD')
            }
        }`;

const DEBUG_KEY = `            // see https://reactnative.dev/docs/signed-apk-android.
            signingConfig signingConfigs.debug`;

const USE_RELEASE_KEY = '            if (releaseKeystore) signingConfig signingConfigs.release';

/**
 * Expo's template signs releases with the key of debug builds, which everybody has. The one for the store comes from the
 * environment of the machine that builds, and never lies in the project.
 */
const withReleaseKey: ConfigPlugin = (config) =>
  withAppBuildGradle(config, (mod) => {
    const checked = insertAfter(mod.modResults.contents, 'apply plugin: "com.facebook.react"', NEEDS_KEY);
    const known = insertAfter(checked, '    signingConfigs {', RELEASE_KEY);
    mod.modResults.contents = insertAfter(known, DEBUG_KEY, USE_RELEASE_KEY);
    return mod;
  });

export default withReleaseKey;
