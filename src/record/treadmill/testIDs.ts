import { recordActivityScreenTestIDs } from '../components/testIDs';

export const recordTreadmillHomeScreenTestIDs = {
  lapInfoPanel: 'lap-info-panel',
  pauseBanner: recordActivityScreenTestIDs.pauseBanner,
  restTimer: 'rest-timer',
  connectedTreadmillDisclaimerModal: 'connected-treadmill-disclaimer-modal',
  disclaimerModal: 'disclaimer-modal',
  upgradePlanModal: 'upgrade-plan-modal',
  bleErrorModal: 'ble-error-modal',
};

export const treadmillActivityInactiveTestIDs = {
  getReadyHeader: 'get-ready-header',
  disclaimerText: 'disclaimer-text',
  connectButton: 'connect-button',
  startTestButton: 'start-test-button',
  startButton: 'start-button',
};
