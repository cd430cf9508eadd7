import { type ConfigPlugin, withMainActivity } from 'expo/config-plugins';

import { insertAfter } from './insert.ts';

const IMPORTS = `import android.content.Intent
import expo.modules.notifications.notifications.NotificationManager`;

const FORGET_FIRST_INTENT = `    val isFromHistory = (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) intent = Intent(Intent.ACTION_MAIN)`;

const TAKE_NEW_INTENT = `  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    val extras = intent.extras
    if (reactDelegate == null && extras?.containsKey("google.message_id") == true) {
      NotificationManager.onNotificationResponseFromExtras(extras)
    }
    super.onNewIntent(intent)
  }
`;

/**
 * Android ends apps in the background and restores them with the link or message that they were first opened with. The
 * task switcher does so too, after the back key has closed the app. The one that brings the runner back comes a moment
 * later, before React Native listens. So the first, which was followed then, is forgotten, and the new one kept until
 * the app asks for it.
 */
const withNewestIntent: ConfigPlugin = (config) =>
  withMainActivity(config, (mod) => {
    const imported = insertAfter(mod.modResults.contents, 'import android.os.Bundle', IMPORTS);
    const created = insertAfter(imported, 'override fun onCreate(savedInstanceState: Bundle?) {', FORGET_FIRST_INTENT);
    mod.modResults.contents = insertAfter(created, 'class MainActivity : ReactActivity() {', TAKE_NEW_INTENT);
    return mod;
  });

export default withNewestIntent;
