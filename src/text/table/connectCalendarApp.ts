import { GOOGLE_POLICY_LINK, MICROSOFT_POLICY_LINK } from '../constants/links';

export const connectCalendarApp = {
  title: 'Connect Calendar',
  connectedTitle: 'Connected!',
  alertConfirmBtn: 'Switch off',
  disconnectTitle: 'Disconnect Calendar',
  disconnectMessage: 'Are you sure you want to disconnect your calendar?',
  google: {
    title: 'Connect Google Calendar',
    step1: '**Copy** *this URL*',
    step2: 'Open **Google Calendar** > **Sign In** > Paste the *above URL* and Press **Add Calendar**',
    openGoogleCalendar: 'Open Google Calendar',
    syncV2Info: 'Connect your Google Calendar to Kelvo and have your workouts sync directly to your calendar',
    successMessage:
      'Google Calendar connected successfully! \n Your workouts will now sync directly to your calendar - head to your Google Calendar to view them',
    disclosure: {
      part1: 'Kelvo will handle and transfer data received from Google APIs in compliance with the ',
      linkPart: 'Google API Services User Data Policy',
      part2: ', including the Limited Use requirements.',
      hyperlink: GOOGLE_POLICY_LINK,
    },
  },
  outlook: {
    title: 'Connect Outlook Calendar',
    step1: '**Copy** *this URL*',
    step2:
      'Open **Outlook Calendar** > **Sign In** > Select **Subscribe from Web** > Paste the *above URL* and Press **Import**',
    openOutlookCalendar: 'Open Outlook Calendar',
    syncV2Info: 'Connect your Outlook Calendar to Kelvo and have your workouts sync directly to your calendar',
    successMessage:
      'Outlook Calendar connected successfully! \n Your workouts will now sync directly to your calendar - head to your Outlook Calendar to view them',
    disclosure: {
      part1: 'Kelvo will handle and transfer data received from Microsoft APIs in compliance with the ',
      linkPart: 'Microsoft Services Agreement',
      part2: ', including the Limited Use requirements.',
      hyperlink: MICROSOFT_POLICY_LINK,
    },
  },
  other: {
    title: 'Connect Other Calendar',
    step1: '**Copy** *this URL*',
    step2:
      'Open your calendar app > Press **Add Calendar** > Select **Subscribe to URL**, or **Import iCal** \n\nPaste in the *above URL* and **save**',
    step3: 'For more information, head to the support page for your calendar app',
  },
};
