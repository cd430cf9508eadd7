export const workoutSettings = {
  openWarmupTitle: 'Open Warm-Up',
  openWarmupDescription:
    '* Converts Warm-up to an open distance lap. You will need to press continue on your external device or phone to finish warm-up and move onto the next step. (Mostly used\u00a0when\u00a0running to a track for your warm-up). Note: ‘OWU’ will be added in-front of the workout steps when this mode is turned on.',
  paceTargetsTitle: 'Pace Targets',
  paceTargetsEasyRunTitle: 'Pace Targets on Easy Run',
  paceTargetsDescription: 'Enable pace targets when following structured workouts on your devices',
  trackIntervalsTitle: 'Intervals/Tempo on Track',
  trackIntervalsDescription:
    'Convert your Intervals/Tempo sessions to open distance targets. This is useful when on a track with\u00a0poor\u00a0GPS accuracy. You will need to manually move to the next step on your recording device. Warm-ups/Cool-Down will have set distances.',
};
