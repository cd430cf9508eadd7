import { useNavigation } from '@react-navigation/native';

import { RunType } from '@/api/enums';
import { supportChat } from '@/platform/supportChat';
import { navigateTo } from '@/services/navigation';
import { ROUTE_TRAIN_WORKOUT_DETAILS_MODAL } from '@/services/routes';
import { strings } from '@/text';
import { STRENGTH_LEARN_MORE_ARTICLE_ID } from '@/text/constants/articles';
import { AppButton } from '@/ui/AppButton';

import { type DescribedDay, isFirstOfItsKind } from './describeDay';

/** Explains a kind of workout on the day when the runner first meets it. */
export function Introductions({ workout }: { workout: DescribedDay }) {
  const navigation = useNavigation();
  if (!isFirstOfItsKind(workout)) return null;

  const runType = workout.run?.runType;
  const { runTypeIntroButton } = strings.trainDayDetailScreen;
  const hasBrickRuns = workout.order?.plan?.workoutIntroComments?.some(({ key }) => key === RunType.BrickRun);

  const explain = (type: RunType) => navigateTo(navigation, ROUTE_TRAIN_WORKOUT_DETAILS_MODAL, { runType: type });
  const introduce = () => {
    if (runType) explain(runType === RunType.TaperIntervals ? RunType.Intervals : runType);
    else void supportChat.openArticle(STRENGTH_LEARN_MORE_ARTICLE_ID);
  };

  return (
    <>
      <AppButton type="secondary" onPress={introduce} trackingEvent={{ name: 'Run Type Intro Pressed' }}>
        {runTypeIntroButton(runType)}
      </AppButton>
      {hasBrickRuns && runType === RunType.EasyRun && (
        <AppButton
          type="secondary"
          onPress={() => explain(RunType.BrickRun)}
          trackingEvent={{ name: 'Brick Run Type Intro Pressed' }}
        >
          {runTypeIntroButton(RunType.BrickRun)}
        </AppButton>
      )}
    </>
  );
}
