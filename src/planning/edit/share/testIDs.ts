/**
 * Names by which tests find the parts of both sharing screens.
 */
export const sharePlanTestIDs = {
  screen: 'share-plan-modal',
  shareButton: 'share-btn',
  qrButton: 'qr-btn',
  qrScreen: 'qr-screen',
  tapToReturn: 'tap-to-return',
};
