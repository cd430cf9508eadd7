import { turboModule } from '../support/nativeHalf';

export const intercom = turboModule('IntercomModule', {
  initialize: async () => true,
  fetchHelpCenterCollections: async () => [
    { id: '7', title: 'Your training plan', summary: 'Choosing and changing it' },
  ],
  getUnreadConversationCount: async () => 0,
});
// Its constants are read as plain members.
export const intercomEvents = turboModule('IntercomEventEmitter', {
  UNREAD_COUNT_CHANGE_NOTIFICATION: 'IntercomUnreadConversationCountDidChangeNotification',
});
