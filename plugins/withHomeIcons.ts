import { copyFileSync } from 'node:fs';
import { basename, join } from 'node:path';

import { AndroidConfig, type ConfigPlugin, withAndroidManifest, withDangerousMod } from 'expo/config-plugins';

type Alias = AndroidConfig.Manifest.ManifestActivityAlias;
type Filter = NonNullable<Alias['intent-filter']>[number];

const isLauncher = ({ category }: Filter) =>
  !!category?.some(({ $ }) => $['android:name'] === 'android.intent.category.LAUNCHER');

/**
 * On Android each home-screen icon is an entry of its own in the launcher, of which one is switched on. The default one
 * gets such an entry too: as the activity's own it could only be hidden by switching the activity off, which ends the
 * running app. All links stay with the activity.
 */
const withAndroidEntries: ConfigPlugin = (config) =>
  withAndroidManifest(config, (mod) => {
    const { getMainActivityOrThrow, getMainApplicationOrThrow } = AndroidConfig.Manifest;
    const activity = getMainActivityOrThrow(mod.modResults);
    const application = getMainApplicationOrThrow(mod.modResults);
    const filters = activity['intent-filter'] ?? [];
    const others = application['activity-alias'] ?? [];
    for (const other of others) {
      // Health Connect has an entry as well, which must keep its filter.
      if (other['intent-filter']?.some(isLauncher)) other['intent-filter'] = other['intent-filter'].filter(isLauncher);
    }
    // Projects that are generated over older ones have it already.
    if (!filters.some(isLauncher)) return mod;

    const usual: Alias = {
      $: {
        'android:name': '.MainActivityDefault',
        'android:enabled': 'true',
        'android:exported': 'true',
        'android:targetActivity': '.MainActivity',
      },
      'intent-filter': filters.filter(isLauncher),
    };
    application['activity-alias'] = [usual, ...others];
    activity['intent-filter'] = filters.filter((filter) => !isLauncher(filter));
    return mod;
  });

/** The icons' plugin gives each an alpha channel, with which the App Store refuses them. Ours are drawn in the full size. */
const withHomeIcons: ConfigPlugin<{ name: string; ios: string }[]> = (config, icons) =>
  withDangerousMod(withAndroidEntries(config), [
    'ios',
    (mod) => {
      const { projectRoot, platformProjectRoot, projectName } = mod.modRequest;
      for (const { name, ios } of icons) {
        const folder = join(platformProjectRoot, projectName!, 'Images.xcassets', `${name}.appiconset`);
        copyFileSync(join(projectRoot, ios), join(folder, basename(ios)));
      }
      return mod;
    },
  ]);

export default withHomeIcons;
