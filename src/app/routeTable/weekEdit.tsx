import { StackActions } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';

import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { ROUTE_TRAIN_WEEK_DETAIL, type ROUTE_TRAIN_WEEK_EDIT, type RouteParams } from '@/services/routes';
import { trainWeekEditScreen } from '@/text/table/trainWeekEditScreen';
import { goBackOrHome } from '@/ui/AppBackButton/goBackOrHome';
import { AppHeader } from '@/ui/AppHeader';
import { AppHeaderButton } from '@/ui/AppHeaderButton';
import { useThemeColors } from '@/ui/theme';

import { lazyScreen } from '../lazyScreen';

type Props = NativeStackScreenProps<RouteParams, typeof ROUTE_TRAIN_WEEK_EDIT>;

const DragEditor = lazyScreen(() => import('@/train/calendar/RearrangeScreenV2'), 'RearrangeScreenV2');
const ListEditor = lazyScreen(() => import('@/train/calendar/listEditor/TrainWeekEditScreen'), 'TrainWeekEditScreen');

const useHasDragEditor = () => useFeatureFlags().evaluate({ flag: FeatureFlag.REARRANGE_WEEK_V2 });

function WeekEditor(props: Props) {
  return useHasDragEditor() ? <DragEditor {...props} /> : <ListEditor {...props} />;
}

function WeekEditHeader({ navigation, route: { params } }: Props) {
  const { codBlack } = useThemeColors();
  // That one draws its own.
  if (useHasDragEditor()) return null;

  // In the editor's place, not over it: only its removal asks about unsaved moves.
  const goBack = () =>
    navigation.getState().routeNames.includes(ROUTE_TRAIN_WEEK_DETAIL)
      ? navigation.dispatch(StackActions.popTo(ROUTE_TRAIN_WEEK_DETAIL, params))
      : goBackOrHome(navigation);
  return (
    <AppHeader
      navigation={navigation}
      customHeaderLeft={<AppHeaderButton type="back" color={codBlack} onPress={goBack} />}
      headerTitle={trainWeekEditScreen.headerTitle(params?.weekIndex ?? 0)}
    />
  );
}

/** The Train and the Today stack both hold it, and a flag chooses between its two editors. */
export const weekEdit = {
  screen: WeekEditor,
  options: (props: Props) => ({ header: () => <WeekEditHeader {...props} /> }),
};
