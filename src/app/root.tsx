import { AppRegistry, LogBox } from 'react-native';

import { identityServiceConfig } from '@/auth/identityServiceConfig';
import { crashReports } from '@/platform/crashReports';
import { identity } from '@/platform/identity';
import { initSentry } from '@/services/crashReporting';

import { App } from './App';
import { handleSupportChatMessages } from './supportChatMessages';

/** The native shells start the app by this name. */
export const ROOT_NAME = 'MosswingApp';

LogBox.ignoreAllLogs();
identity.configure(identityServiceConfig);
initSentry();
const Root = crashReports.wrapRoot(App);

/** Android and iOS also start the app for a message or a location, with nobody looking. */
function HeadlessCheck({ isHeadless }: { isHeadless?: boolean }) {
  return isHeadless ? null : <Root />;
}

handleSupportChatMessages();
AppRegistry.registerComponent(ROOT_NAME, () => HeadlessCheck);
