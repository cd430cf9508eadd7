export const connectCalendars = {
  connect: 'Connect',
  phone: 'Phone',
  phoneCalendar: 'Phone Calendar',
  calendarApps: 'Calendars',
  googleCalendar: 'Google Calendar',
  outlookCalendar: 'Outlook Calendar',
  otherCalendar: 'Other Calendar',
};
