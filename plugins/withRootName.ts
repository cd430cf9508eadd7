import { type ConfigPlugin, withAppDelegate, withMainActivity } from 'expo/config-plugins';

import { insertAfter } from './insert.ts';

/** Both systems start the root component by this name. */
const withRootName: ConfigPlugin<{ name: string }> = (config, { name }) => {
  const withAndroid = withMainActivity(config, (mod) => {
    mod.modResults.contents = mod.modResults.contents.replace('String = "main"', `String = "${name}"`);
    return mod;
  });
  return withAppDelegate(withAndroid, (mod) => {
    mod.modResults.contents = insertAfter(
      mod.modResults.contents,
      'var reactNativeFactory: RCTReactNativeFactory?',
      `  var reactNativeFactoryModuleName: String { "${name}" }`,
    );
    return mod;
  });
};

export default withRootName;
