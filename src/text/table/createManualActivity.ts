export const createManualActivity = {
  discardTitle: 'Discard Workout',
  discardDescription: 'Are sure you want to discard this workout?',
  discard: 'Discard',
  cancel: 'Cancel',
  activityTypeScreen: {
    title: 'Add Manual Activity',
    subtitle: 'What type of activity would you like to add?',
    custom: 'Custom',
  },
  activityDetailsScreen: {
    title: (activity: string) => `Add ${activity}`,
    date: 'Date',
    time: 'Time',
    totalDistance: 'Total Distance',
    totalTime: 'Total Time',
    pace: 'Average Pace',
    distance: 'Distance',
    paceShort: 'Avg. Pace',
    cancel: 'Cancel',
    done: 'Done',
    laps: 'Laps',
    newLap: 'Add New Lap',
    lap: 'Lap',
    lapTitle: (lap: number) => `LAP ${lap}`,
    lapsError: (distanceDiffers: boolean, timeDiffers: boolean) => {
      const totals = [distanceDiffers && 'distance', timeDiffers && 'time'].filter(Boolean).join(' and ');
      return `Total ${totals} differs from lap totals`;
    },
    invalidLaps: 'Found laps with no distance or time',
    reset: 'Reset',
    configureLaps: 'Configure Laps',
    continue: 'Continue',
    save: 'Save',
    deleteLap: 'Lap has been deleted.',
  },
  summaryScreen: {
    name: 'Workout name',
    placeholder: 'Name this workout.',
    shoe: 'Shoes',
    error: 'Failed to save activity. Please try again later or contact us via the Support tab.',
  },
};
