export const trainDayDetailScreenTestIDs = {
  screen: 'train-day-detail-screen',
  pendingActivityCard: 'pending-activity-card',
  description: 'description',
  linkedActivityCards: 'linked-activity-cards',
  scheduledTime: 'day-scheduled-time',
  title: 'train-day-detail-title',
  button: {
    startWorkoutButton: 'start-workout-button',
    treadmillRunButton: 'treadmill-run-button',
    outdoorRunButton: 'outdoor-run-button',
    activityLinkedButton: 'activity-linked-button',
    scheduleWorkoutButton: 'schedule-workout-button',
  },
};
