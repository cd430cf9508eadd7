import { type ConfigPlugin, withAppDelegate } from 'expo/config-plugins';

import { insertAfter } from './insert.ts';

const LAUNCH = `didFinishLaunchingWithOptions launchOptions: [UIApplication.LaunchOptionsKey: Any]? = nil
  ) -> Bool {`;

/** Swift refuses "import" for a module that the generated list of Expo's modules takes as "internal". */
const IMPORTS = `internal import ExpoNotifications
import IterableSDK
import UserNotifications`;

const FIRST_STEPS = `    FirebaseApp.configure()
    NotificationCenterManager.shared.addDelegate(MarketingMessages())`;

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

const PUSH_TOKEN = `
  public override func application(
    _ application: UIApplication,
    didRegisterForRemoteNotificationsWithDeviceToken deviceToken: Data
  ) {
    IterableAPI.register(token: deviceToken)
    super.application(application, didRegisterForRemoteNotificationsWithDeviceToken: deviceToken)
  }`;

/** It answers "no" for the other services, which hear of each press too. */
const MARKETING_MESSAGES = `
class MarketingMessages: NotificationDelegate {
  func didReceive(_ response: UNNotificationResponse, completionHandler: @escaping () -> Void) -> Bool {
    IterableAppIntegration.userNotificationCenter(nil, didReceive: response, withCompletionHandler: nil)
    return false
  }
}
`;

/**
 * iOS starts the app by scenes, where the plugins of Firebase and of the attribution service don't find their places.
 * Firebase has to be configured before React Native starts, and attribution sees every link before the app does. The
 * marketing service has no plugin: it learns here how to reach the phone, and which of its messages are pressed.
 */
const withLaunchSteps: ConfigPlugin = (config) =>
  withAppDelegate(config, (mod) => {
    const imported = insertAfter(mod.modResults.contents, 'import ReactAppDependencyProvider', IMPORTS);
    const started = insertAfter(imported, LAUNCH, FIRST_STEPS);
    const heard = insertAfter(started, 'var reactNativeFactory: RCTReactNativeFactory?', LINKS + '\n' + PUSH_TOKEN);
    mod.modResults.contents = heard + MARKETING_MESSAGES;
    return mod;
  });

export default withLaunchSteps;
