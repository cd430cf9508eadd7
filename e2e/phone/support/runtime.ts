import SharingRuntime from '../../../tools/jest/runtime.ts';

/** Large libraries that hold nothing of the app once its views are gone. Loading them anew would slow every launch. */
const LIBRARIES = [
  '@apollo|@aws-amplify|@babel|@expo|@gorhom|@react-native|@react-navigation|@sentry|@shopify|@smithy|@testing-library|@wry',
  'aws-amplify|expo|expo-modules-core|graphql|optimism|react|react-reconciler|rxjs|scheduler|test-renderer',
  'react-native(-(gesture-handler|reanimated|safe-area-context|screens|svg|worklets))?',
].join('|');
const STAYS = new RegExp(`/node_modules/(${LIBRARIES})/|/e2e/`);
/** These listen to the phone from the moment they are loaded, or keep what the app registers. */
const LISTENS =
  /\/react-native\/Libraries\/(AppState\/AppState|ReactNative\/AppRegistry\w*|Utilities\/(Appearance|BackHandler\.android|useColorScheme))\.js$/;

/** Lets one test file start the app hundreds of times. */
export default class PhoneRuntime extends SharingRuntime {
  /** Forgets what a killed app forgets: its own code, and the libraries that listen for it. */
  override resetModules() {
    for (const file of this._moduleRegistry.keys()) {
      const path = file.replaceAll('\\', '/');
      if (!STAYS.test(path) || LISTENS.test(path)) this._moduleRegistry.delete(file);
    }
  }

  /** Made anew for each module of each launch, they would take as long as the modules themselves. */
  protected override _createJestObjectFor(file: string) {
    return this.jestObjectCaches.get(file) ?? super._createJestObjectFor(file);
  }

  override teardown() {
    super.resetModules();
    super.teardown();
  }
}
