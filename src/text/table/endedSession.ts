/** To a runner who finds themselves signed out. */
export const endedSession = {
  expired: 'Please sign in again. What hasn’t been sent yet is safe on this phone',
  unknown: 'Please sign in again',
  accountDeleted: 'Your account has been deleted',
};
