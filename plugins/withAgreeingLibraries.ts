import { AndroidConfig, type ConfigPlugin, withAndroidManifest, withProjectBuildGradle } from 'expo/config-plugins';

import { insertAfter } from './insert.ts';

/** The line that this follows is the last before the projects are evaluated. */
const SHARED_SETTINGS = `
subprojects { library ->
  library.plugins.withId('com.android.library') {
    library.androidComponents.finalizeDsl { android ->
      android.compileSdk = rootProject.ext.compileSdkVersion
      android.buildFeatures.buildConfig = true
    }
  }
}
`;

/**
 * Android's build fails where a library was made for other tools than the rest: some name an older SDK than others ask
 * for, one takes for granted that each library gets a class of its settings, and some say that they can be mirrored,
 * which the app can't. The app decides for all.
 */
const withAgreeingLibraries: ConfigPlugin = (config) => {
  const withSharedSettings = withProjectBuildGradle(config, (mod) => {
    mod.modResults.contents = insertAfter(
      mod.modResults.contents,
      'apply plugin: "expo-root-project"',
      SHARED_SETTINGS,
    );
    return mod;
  });
  return withAndroidManifest(withSharedSettings, (mod) => {
    const { $: application } = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    application['tools:replace'] = 'android:supportsRtl';
    return mod;
  });
};

export default withAgreeingLibraries;
