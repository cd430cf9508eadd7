/** Calendars that subscribe to the runner's by its address. */
export const CalendarAppType = { OUTLOOK: 'OUTLOOK', OTHER: 'OTHER' } as const;
export type CalendarAppType = keyof typeof CalendarAppType;
