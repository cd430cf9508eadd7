import { writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { type ConfigPlugin, IOSConfig, withXcodeProject } from 'expo/config-plugins';

const TARGET = 'ExpoWidgetsTarget';
const FILE = 'PrivacyInfo.xcprivacy';

/** "1C8F.1": settings that only the app and its extensions share. */
const MANIFEST = `<?xml version="1.0" encoding="UTF-8"?>
<!DOCTYPE plist PUBLIC "-//Apple//DTD PLIST 1.0//EN" "http://www.apple.com/DTDs/PropertyList-1.0.dtd">
<plist version="1.0">
<dict>
  <key>NSPrivacyTracking</key>
  <false/>
  <key>NSPrivacyAccessedAPITypes</key>
  <array>
    <dict>
      <key>NSPrivacyAccessedAPIType</key>
      <string>NSPrivacyAccessedAPICategoryUserDefaults</string>
      <key>NSPrivacyAccessedAPITypeReasons</key>
      <array>
        <string>1C8F.1</string>
      </array>
    </dict>
  </array>
</dict>
</plist>
`;

/**
 * The run's card is a program of its own and reads the settings that it shares with the app. Without a privacy manifest
 * beside it that says why, the App Store refuses the upload.
 */
const withCardPrivacy: ConfigPlugin = (config) =>
  withXcodeProject(config, (mod) => {
    const project = mod.modResults;
    const targetUuid = project.findTargetKey(TARGET);
    if (!targetUuid) throw new Error(`The generated project has no target "${TARGET}"`);
    writeFileSync(join(mod.modRequest.platformProjectRoot, TARGET, FILE), MANIFEST);
    if (!project.buildPhase('Resources', targetUuid)) {
      project.addBuildPhase([], 'PBXResourcesBuildPhase', 'Resources', targetUuid);
    }
    IOSConfig.XcodeUtils.addResourceFileToGroup({
      filepath: FILE,
      groupName: TARGET,
      isBuildFile: true,
      project,
      targetUuid,
    });
    return mod;
  });

export default withCardPrivacy;
