/**
 * Holds the test IDs of the recording components in one place, grouped by the component that uses
 * them, so that components and tests share the same strings. The groups are plain constants
 * without logic. A string is not unique across the groups: the two sets of header metrics overlap.
 */
export const activityControlTestIDs = {
  startButton: 'start-button',
  pauseResumeButton: 'pause-resume-button',
  finishButton: 'finish-button',
  lapButton: 'lap-button',
};

export const activityHeaderButtonsTestIDs = {
  back: 'back-button',
  laps: 'laps-button',
  help: 'help-button',
  settings: 'settings-button',
};

/**
 * Only the caption has an ID; the step's title below it carries the heading role instead.
 */
export const activityCurrentStepTestIDs = { currentStepLabel: 'current-step-label' };

export const activityNextStepTestIDs = { nextStepLabel: 'next-step-label', nextStepValue: 'next-step-value' };

export const activityHeaderMetricsTestIDs = {
  distanceMetric: 'distance-metric',
  distanceMetricText: 'distance-metric-text',
  timeMetric: 'time-metric',
  speedMetric: 'speed-metric',
  paceMetric: 'pace-metric',
  paceMetricText: 'pace-metric-text',
};

/**
 * Five values are the same as in the group above, so a lookup such as 'distance-metric' works with
 * either header but would match twice if both were mounted.
 */
export const activityHeaderMetricsFullTestIDs = {
  distanceMetric: 'distance-metric',
  distanceMetricText: 'distance-metric-text',
  timeMetric: 'time-metric',
  paceMetric: 'pace-metric',
  paceMetricText: 'pace-metric-text',
  lapDistanceMetric: 'lap-distance-metric',
  lapDistanceMetricText: 'lap-distance-metric-text',
  lapTimeMetric: 'lap-time-metric',
  lapPaceMetricText: 'lap-pace-metric-text',
};

export const recordLapListTestIDs = { swipeUpLabel: 'swipe-up-label' };

export const completedStepTestIDs = { container: 'completed-step-container' };

export const recordActivityTestIDs = { activeShoesPill: 'active-shoes-pill', map: 'google-map' };

export const recordActivityScreenTestIDs = {
  pauseBanner: 'pause-banner',
  batteryOptimizationModal: 'battery-optimization-modal',
  countdownModal: 'countdown-modal',
  firstHillWorkoutModal: 'first-hill-workout-modal',
  targetButton: 'target-button',
};
