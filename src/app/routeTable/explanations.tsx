import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

import type { RunType } from '@/api/enums';
import { strings } from '@/text';
import { MeetCoachHeader, RunTypeHeader } from '@/train/introduction/headers';

import { lazyScreen } from '../lazyScreen';
import { closableModal } from './closableModal';

const MeetCoachScreen = lazyScreen(() => import('@/train/introduction/MeetCoachScreen'), 'MeetCoachScreen');

const modal: NativeStackNavigationOptions = { presentation: 'modal', headerShown: true };

/** What a plan of the catalogue is about. Opened from the questionnaire and from a finished plan. */
export const planLearnMoreModal = {
  screen: lazyScreen(
    () => import('@/planning/questionnaire/catalogue/PlanLearnMoreModalScreen'),
    'PlanLearnMoreModalScreen',
  ),
  options: closableModal,
};

/** What a type of run is about. Opened from the plan's introductions and from a planned day. */
export const runTypeModal = {
  screen: lazyScreen(() => import('@/train/introduction/IntroWorkoutDetailsModal'), 'IntroWorkoutDetailsModal'),
  options: ({ route }: { route: { params: { runType: RunType } } }): NativeStackNavigationOptions => ({
    ...modal,
    animation: 'slide_from_bottom',
    header: () => <RunTypeHeader runType={route.params.runType} />,
  }),
};

/** A coach's own page, from the same places. */
export const meetCoachModal = {
  screen: MeetCoachScreen,
  options: { ...modal, header: () => <MeetCoachHeader title={strings.meetCoachScreen.headerTitle} /> },
};

/** The first introduction says nothing over it. */
export const introMeetCoachModal = {
  screen: MeetCoachScreen,
  options: { ...modal, header: () => <MeetCoachHeader /> },
};
