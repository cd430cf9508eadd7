import type { UnitOfMeasurementV2 } from '@/api/enums';

import { getPlanDistanceText } from '../words';

type Maybe<T> = T | null | undefined;

/** A length or a distance that isn't known is left out. */
const extent = (weeks: Maybe<number>, distance: Maybe<string> | 0) =>
  [weeks && `${weeks} week${weeks > 1 ? 's' : ''}`, distance].filter(Boolean).join(' • ');

export const common = {
  confirm: 'Confirm',
  required: 'Required',
  disable: 'Disable',
  continue: 'Continue',
  passwordHelp: 'Password must contain at least 8 characters, 1 uppercase, 1 lowercase and 1 number',
  invalidEmail: 'Invalid email',
  learnMore: 'LEARN MORE',
  weeksDistance: (weeks: Maybe<number>, km?: Maybe<number>) => extent(weeks, km && getDistanceText(km)),
  distance: (km?: number | null) => `6-26 weeks • ${km ? getDistanceText(km) : ''}`,
  planWeeksDistance: (weeks: Maybe<number>, km: Maybe<number>, unit: UnitOfMeasurementV2) =>
    extent(weeks, km && getPlanDistanceText(km, unit)),
  errorTitle: 'Something went wrong',
  error: 'Something went wrong, please try again',
  contactUsShortBtn: 'Contact us',
  chatBubbleTitle: (shortName: string) => `Coach ${shortName}`,
  apiError: 'Something went wrong, please try again or contact us if this problem persists',
  videoError: 'Error loading video. Check your internet connection and try again',
  errorScreenNetworkError: 'We lost you for a second, check your internet connection and try again',
  networkError: 'Check your internet connection and try again',
  apiRefreshBtn: 'Refresh',
  connectionRefreshBtn: 'Try again',
  keptOnPhone: 'Kept on this phone and sent later',
  copiedToClipboard: 'Copied to clipboard',
  halfMarathon: 'Half-Marathon',
  fullMarathon: 'Marathon',
  ultra: 'Ultra',
  fiveTen: '5/10 km',
  generalFitness: 'Other',
  planUpdateWarning: 'Note: future workouts will change on plan update',
  run: 'Run',
  close: 'Close',
  new: 'New',
  seeMore: 'see more',
  seeLess: 'see less',
  inputBtnEdit: 'Edit',
  inputBtnDone: 'Done',
  notNow: 'Not now',
  cancel: 'Cancel',
  termsAndConditions: 'Terms and Conditions',
  privacyPolicy: 'Privacy Policy',
  next: 'Next',
  done: 'Done',
  timeOfDay: {
    morning: 'Morning',
    afternoon: 'Afternoon',
    evening: 'Evening',
    lunch: 'Lunch',
    night: 'Night',
  },
  k: 'k',
  mi: 'mi',
  m: 'm',
  ft: 'ft',
  meters: 'meters',
  feet: 'feet',
  km: 'km',
  mile: 'mile',
  undo: 'Undo',
  expand: 'Expand',
  collapse: 'Collapse',
  time: {
    justNow: 'Just now',
  },
  autolink: {
    alert: {
      title: 'You are leaving Kelvo',
      message: 'Do you want to continue?',
      cancel: 'Cancel',
      confirm: 'OK',
    },
  },
  delete: 'Delete',
};

/** The name of a goal distance in kilometres. */
export function getDistanceText(km: number): string {
  if (km === 0) return common.generalFitness;
  if (km === 21.1) return common.halfMarathon;
  if (km === 42.2) return common.fullMarathon;
  return km === 16.09 ? '10 Mile' : `${km}km`;
}
