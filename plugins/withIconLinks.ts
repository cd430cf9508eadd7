import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

/**
 * On Android each home-screen icon starts the app under a name of its own, and switches the others off. Every name has to
 * take all the links that the app takes.
 */
const withIconLinks: ConfigPlugin = (config) =>
  withAndroidManifest(config, (mod) => {
    const { getMainActivityOrThrow, getMainApplicationOrThrow } = AndroidConfig.Manifest;
    const links = getMainActivityOrThrow(mod.modResults)['intent-filter'];
    const application: { 'activity-alias'?: { 'intent-filter'?: typeof links }[] } = getMainApplicationOrThrow(
      mod.modResults,
    );
    for (const icon of application['activity-alias'] ?? []) icon['intent-filter'] = links;
    return mod;
  });

export default withIconLinks;
