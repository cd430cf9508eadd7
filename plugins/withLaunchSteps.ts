import { type ConfigPlugin, withAppDelegate } from 'expo/config-plugins';

import { insertAfter } from './insert.ts';

const LAUNCH = `didFinishLaunchingWithOptions launchOptions: [UIApplication.LaunchOptionsKey: Any]? = nil
  ) -> Bool {`;

const LINKS = `
  public override func application(
    _ app: UIApplication,
    open url: URL,
    options: [UIApplication.OpenURLOptionsKey: Any] = [:]
  ) -> Bool {
    AppsFlyerAttribution.shared().handleOpen(url, options: options)
    return super.application(app, open: url, options: options)
  }

  public override func application(
    _ application: UIApplication,
    continue userActivity: NSUserActivity,
    restorationHandler: @escaping ([UIUserActivityRestoring]?) -> Void
  ) -> Bool {
    AppsFlyerAttribution.shared().continue(userActivity, restorationHandler: nil)
    return super.application(application, continue: userActivity, restorationHandler: restorationHandler)
  }`;

/**
 * iOS starts the app by scenes, where the plugins of Firebase and of the attribution service don't find their places.
 * Firebase has to be configured before React Native starts, and attribution sees every link before the app does.
 */
const withLaunchSteps: ConfigPlugin = (config) =>
  withAppDelegate(config, (mod) => {
    const { contents } = mod.modResults;
    const configured = insertAfter(contents, LAUNCH, '    FirebaseApp.configure()');
    mod.modResults.contents = insertAfter(configured, 'var reactNativeFactory: RCTReactNativeFactory?', LINKS);
    return mod;
  });

export default withLaunchSteps;
