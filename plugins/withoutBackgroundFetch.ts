import { type ConfigPlugin, withInfoPlist } from 'expo/config-plugins';

/** A library asks iOS to wake the app now and then. Nothing here waits for that, and the store refuses unused modes. */
const withoutBackgroundFetch: ConfigPlugin = (config) =>
  withInfoPlist(config, (mod) => {
    const modes = mod.modResults.UIBackgroundModes as string[] | undefined;
    mod.modResults.UIBackgroundModes = modes?.filter((mode) => mode !== 'fetch');
    return mod;
  });

export default withoutBackgroundFetch;
