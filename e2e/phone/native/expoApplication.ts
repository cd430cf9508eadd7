import { expoModule } from '../support/nativeHalf';

const { version, ios } = JSON.parse(process.env.PHONE_APP_CONFIG!);

expoModule('ExpoApplication', {
  applicationId: ios.bundleIdentifier,
  nativeApplicationVersion: version,
  nativeBuildVersion: '1',
});
