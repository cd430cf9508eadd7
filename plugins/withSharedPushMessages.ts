import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { AndroidConfig, type ConfigPlugin, withAndroidManifest, withDangerousMod } from 'expo/config-plugins';

import { insertAfter } from './insert.ts';

const SERVICE = 'IntercomFirebaseMessagingService.kt';

/**
 * Android hands push messages to one service only. The support chat's takes its own and passes the others on to Expo's;
 * this lets the marketing service take its share before that.
 */
function shareMessages(service: string): string {
  const imported = insertAfter(
    service,
    'import com.intercom.reactnative.IntercomModule',
    'import com.iterable.iterableapi.IterableFirebaseMessagingService',
  );
  const withToken = insertAfter(
    imported,
    'IntercomModule.sendTokenToIntercom(application, refreshedToken)',
    '        IterableFirebaseMessagingService.handleTokenRefresh()',
  );
  return insertAfter(
    withToken,
    'IntercomModule.handleRemotePushMessage(application, remoteMessage)',
    '        } else if (IterableFirebaseMessagingService.handleMessageReceived(this, remoteMessage)) {\n' +
      '            return',
  );
}

/** On iOS the app itself says so. */
const withCountedDeliveries: ConfigPlugin = (config) =>
  withAndroidManifest(config, (mod) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    AndroidConfig.Manifest.addMetaDataItemToMainApplication(
      application,
      'delivery_metrics_exported_to_big_query_enabled',
      'true',
    );
    return mod;
  });

const withSharedPushMessages: ConfigPlugin = (config) =>
  withDangerousMod(withCountedDeliveries(config), [
    'android',
    (mod) => {
      const folder = mod.android!.package!.replaceAll('.', '/');
      const path = join(mod.modRequest.platformProjectRoot, 'app/src/main/java', folder, SERVICE);
      writeFileSync(path, shareMessages(readFileSync(path, 'utf8')));
      return mod;
    },
  ]);

export default withSharedPushMessages;
