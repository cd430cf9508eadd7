import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { type ConfigPlugin, withAppDelegate, withDangerousMod } from 'expo/config-plugins';

import { insertAfter } from './insert.ts';

const WAIT_FOR_SCENE = `
    // When somebody opens the app, its scene connects at once.
    DispatchQueue.main.asyncAfter(deadline: .now() + 1) { self.startUnseen() }`;

const START_UNSEEN = `
  /// Starts React Native in a window that nobody sees, until \`SceneDelegate\` takes its content over.
  private func startUnseen() {
    guard window == nil, canReadStore else { return }
    let unseen = UIWindow()
    window = unseen
    reactNativeFactory?.startReactNative(withModuleName: reactNativeFactoryModuleName, in: unseen)
  }

  /// Not before the phone's first unlock. The app would take itself for a new one.
  private var canReadStore: Bool {
    let probe = FileManager.default.temporaryDirectory.appendingPathComponent("store-probe")
    return (try? Data([1]).write(to: probe, options: .completeFileProtectionUntilFirstUserAuthentication)) != nil
  }
`;

const SHOW_WHAT_RUNS = `  /// What runs already is shown. A second start would begin a second recorder beside the first.
  override func scene(
    _ scene: UIScene,
    willConnectTo session: UISceneSession,
    options connectionOptions: UIScene.ConnectionOptions
  ) {
    guard let windowScene = scene as? UIWindowScene,
      let appDelegate = UIApplication.shared.delegate as? AppDelegate,
      let unseen = appDelegate.window else {
      return super.scene(scene, willConnectTo: session, options: connectionOptions)
    }
    let content = unseen.rootViewController
    unseen.rootViewController = nil
    let shown = UIWindow(windowScene: windowScene)
    shown.rootViewController = content
    window = shown
    appDelegate.window = shown
    shown.makeKeyAndVisible()

    // React Native heeds no change of the phone's theme while the app is behind others.
    NotificationCenter.default.post(
      name: Notification.Name("RCTUserInterfaceStyleDidChangeNotification"),
      object: nil,
      userInfo: ["traitCollection": windowScene.traitCollection]
    )
    if !connectionOptions.urlContexts.isEmpty {
      self.scene(scene, openURLContexts: connectionOptions.urlContexts)
    }
    connectionOptions.userActivities.forEach { self.scene(scene, continue: $0) }
  }
`;

/**
 * iOS starts the app behind others for a run's fix, for a workout in Apple Health and for a message. No scene connects
 * then, and Expo starts React Native with the scene: a run that iOS has ended would stay silent until it is opened.
 */
const withUnseenStart: ConfigPlugin = (config) => {
  const withStart = withAppDelegate(config, (mod) => {
    const waiting = insertAfter(mod.modResults.contents, 'reactNativeFactory = factory', WAIT_FOR_SCENE);
    mod.modResults.contents = insertAfter(waiting, 'var reactNativeFactory: RCTReactNativeFactory?', START_UNSEEN);
    return mod;
  });
  return withDangerousMod(withStart, [
    'ios',
    (mod) => {
      const path = join(mod.modRequest.platformProjectRoot, mod.modRequest.projectName!, 'SceneDelegate.swift');
      const imported = insertAfter(readFileSync(path, 'utf8'), 'internal import Expo', 'import UIKit');
      writeFileSync(path, insertAfter(imported, 'class SceneDelegate: ExpoAppSceneDelegate {', SHOW_WHAT_RUNS));
      return mod;
    },
  ]);
};

export default withUnseenStart;
