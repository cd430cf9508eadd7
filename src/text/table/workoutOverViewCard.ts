/**
 * Display names for three kinds of workout, held as fixed text.
 */
export const workoutOverViewCard = {
  mobility: 'Mobility',
  pilates: 'Pilates',
  strength: 'Strength',
};
