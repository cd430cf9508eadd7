/**
 * Texts for changing when a workout takes place; the two functions fit in the details of one
 * workout.
 */
export const workoutSchedule = {
  editTime: 'Edit Time',
  save: 'Save',
  addTime: 'Add Time',
  startEnd: 'Start - End',
  defaultTime: 'Set As Default Time',
  skipWorkout: 'Skip workout',
  // A false or empty part drops out together with its separator: (false, '5km', '30m') gives '  ·
  // 30m'.
  subtitle: (isRun: boolean, distance: string, duration: string) =>
    [isRun && distance, duration]
      .filter(Boolean)
      .map((fact) => `  ·  ${fact}`)
      .join(''),
  removeDefaultTimeTitle: 'Remove Default Time',
  removeDefaultTimeInfo: (title: string) =>
    `This time was set as the default time for ${title} - are you sure you want to remove it?`,
  removeDefaultTime: 'Remove for all workouts',
  removeTime: 'Remove for this workout only',
};
