/** To a runner who finds themselves signed out. */
export const endedSession = 'You have been signed out. What hasn’t been sent yet is safe on this phone';
