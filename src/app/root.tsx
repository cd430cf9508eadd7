import { AppRegistry, LogBox } from 'react-native';

import { identityServiceConfig } from '@/auth/identityServiceConfig';
import { crashReports } from '@/platform/crashReports';
import { identity } from '@/platform/identity';
import { keepFixesInBackground } from '@/record/location/backgroundFixes';
import { initSentry } from '@/services/crashReporting';
import { attempt } from '@/services/guarded';

import { App } from './App';
import { handleSupportChatMessages } from './supportChatMessages';

/** The native shells start the app by this name. */
export const ROOT_NAME = 'MosswingApp';

LogBox.ignoreAllLogs();
attempt('Configuring the identity service', () => identity.configure(identityServiceConfig));
// No outside service may keep the app from starting.
attempt('Crash reporting', initSentry);
const Root = attempt('Crash reporting of touches', () => crashReports.wrapRoot(App)) ?? App;
// Both systems also start the app for a message, and iOS for a location. These come before anything is drawn.
attempt('Receiving messages', handleSupportChatMessages);
attempt('Receiving locations', keepFixesInBackground);
AppRegistry.registerComponent(ROOT_NAME, () => Root);
