import { AndroidConfig, type ConfigPlugin, withAndroidManifest, withProjectBuildGradle } from 'expo/config-plugins';

import { insertAfter } from './insert.ts';

/** The line that this follows is the last before the projects are evaluated. */
const ONE_SDK = `
subprojects { library ->
  library.plugins.withId('com.android.library') {
    library.androidComponents.finalizeDsl { android -> android.compileSdk = rootProject.ext.compileSdkVersion }
  }
}
`;

/**
 * Android's build fails where libraries disagree: some name an older SDK than others ask for, and some say that they can
 * be mirrored, which the app can't. The app decides for all.
 */
const withAgreeingLibraries: ConfigPlugin = (config) => {
  const withOneSdk = withProjectBuildGradle(config, (mod) => {
    mod.modResults.contents = insertAfter(mod.modResults.contents, 'apply plugin: "expo-root-project"', ONE_SDK);
    return mod;
  });
  return withAndroidManifest(withOneSdk, (mod) => {
    const { $: application } = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    application['tools:replace'] = 'android:supportsRtl';
    return mod;
  });
};

export default withAgreeingLibraries;
