import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

const CHANGES = 'android:configChanges';

/**
 * When a Bluetooth remote, ring or keyboard comes or goes, Android would close the app's window and open another: the
 * runner's place in the app would be lost, and the link to a moving treadmill with it.
 */
const withSteadyWindow: ConfigPlugin = (config) =>
  withAndroidManifest(config, (mod) => {
    const { $: window } = AndroidConfig.Manifest.getMainActivityOrThrow(mod.modResults);
    const handled = new Set(window[CHANGES]?.split('|'));
    window[CHANGES] = [...handled.add('navigation')].join('|');
    return mod;
  });

export default withSteadyWindow;
