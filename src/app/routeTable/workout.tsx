import * as route from '@/services/routes';

import { createStack } from '../createStack';
import { placeholder } from '../PlaceholderScreen';
import { meetCoachModal, runTypeModal } from './explanations';

export const WorkoutStackNavigator = createStack<route.WorkoutScreens>(route.ROUTE_TRAIN_DAY_DETAIL, {
  [route.ROUTE_TRAIN_DAY_DETAIL]: placeholder('TrainDayDetailScreen'),
  [route.ROUTE_INSTANT_WORKOUT_DETAIL]: placeholder('InstantWorkoutDetailScreen'),
  [route.ROUTE_WORKOUT_WARM_COOL]: placeholder('WarmCoolRoutineScreen'),
  [route.ROUTE_WORKOUT_WARM_COOL_EXERCISE_MODAL]: placeholder('WarmCoolExerciseModal'),
  [route.ROUTE_TRAIN_WORKOUT_DETAILS_MODAL]: runTypeModal,
  [route.ROUTE_MEET_COACH]: meetCoachModal,
});
