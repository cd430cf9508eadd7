import * as route from '@/services/routes';
import { AppHeader } from '@/ui/AppHeader';

import { createStack } from '../createStack';
import { lazyScreen } from '../lazyScreen';
import { meetCoachModal, runTypeModal } from './explanations';

export const WorkoutStackNavigator = createStack<route.WorkoutScreens>(route.ROUTE_TRAIN_DAY_DETAIL, {
  [route.ROUTE_TRAIN_DAY_DETAIL]: lazyScreen(
    () => import('@/train/workout/TrainDayDetailScreen'),
    'TrainDayDetailScreen',
  ),
  [route.ROUTE_INSTANT_WORKOUT_DETAIL]: lazyScreen(
    () => import('@/instant/detail/InstantWorkoutDetailScreen'),
    'InstantWorkoutDetailScreen',
  ),
  [route.ROUTE_WORKOUT_WARM_COOL]: lazyScreen(
    () => import('@/train/workout/routine/WarmCoolRoutineScreen'),
    'WarmCoolRoutineScreen',
  ),
  [route.ROUTE_WORKOUT_WARM_COOL_EXERCISE_MODAL]: {
    screen: lazyScreen(() => import('@/train/workout/routine/WarmCoolExerciseModal'), 'WarmCoolExerciseModal'),
    options: {
      presentation: 'modal',
      animation: 'slide_from_bottom',
      headerShown: true,
      header: () => <AppHeader headerRight="close" screenPresentationType="modal" />,
    },
  },
  [route.ROUTE_TRAIN_WORKOUT_DETAILS_MODAL]: runTypeModal,
  [route.ROUTE_MEET_COACH]: meetCoachModal,
});
