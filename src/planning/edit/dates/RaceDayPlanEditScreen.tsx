import type { NativeStackScreenProps } from '@react-navigation/native-stack';

import { PlanEditUpdateScreen, usePlanUpdate } from '@/running/order';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { TrackingEventType } from '@/services/analytics';
import { useToday } from '@/services/hooks/useToday';
import type { ROUTE_RACE_DAY_PLAN_EDIT, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { getPotentialPlanRaceDate } from '@/text/calendar';

import { calculateDefaultRaceDate, whenRaceDayScreenTestIDs } from '../../questionnaire/schedule/raceDayRules';
import { RaceDaySelection } from '../../questionnaire/schedule/RaceDaySelection';
import { useRaceDayForm } from '../../questionnaire/schedule/useRaceDayForm';
import { raceOf, weekOf } from '../schedule/week';

/** Changes the race of a catalogue plan, or the weekday of its last run. */
export function RaceDayPlanEditScreen({
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_RACE_DAY_PLAN_EDIT>) {
  const { planLength, existingRaceDate, existingRaceDay, existingRaceName } = params;
  const planUpdate = usePlanUpdate();
  const today = useToday();
  const planRaceDate = getPotentialPlanRaceDate(params.startDate ?? today, planLength);
  const form = useRaceDayForm({
    planLength,
    planRaceDate,
    initial: {
      hasRace: !!existingRaceDate,
      raceDate: calculateDefaultRaceDate(planRaceDate, existingRaceDate),
      raceDay: existingRaceDay,
      raceName: existingRaceName,
    },
    warnsOnWeekdays: true,
  });

  const save = () => {
    const { raceDay, raceDate, raceName } = form.answer;
    const isSameDay = raceDay === existingRaceDay && raceDate === existingRaceDate;
    const isSameName = (raceName ?? '') === (existingRaceName ?? '');
    if (isSameDay && isSameName) return planUpdate.leave();
    // Whatever isn't sent of a race is taken away.
    const change = { ...(!isSameDay && { raceDay, raceDate }), ...(!(isSameName && raceDate) && { raceName }) };
    return planUpdate.update(change, (order) => ({ ...weekOf(order), ...raceOf(order) }));
  };

  return (
    <PlanEditUpdateScreen planUpdate={planUpdate}>
      <QuestionScreen
        testID={whenRaceDayScreenTestIDs.screen}
        keyboardAware
        scrollView
        button={{
          text: strings.whenLongRun.updateBtn,
          loading: planUpdate.loading,
          disabled: !form.isValid,
          onPress: save,
          trackingEvent: {
            name: 'When Race Day Update Pressed',
            type: TrackingEventType.EVENT,
            properties: { day: form.raceDay },
          },
        }}
      >
        {(height) => (
          <RaceDaySelection
            footerButtonsHeight={height}
            form={form}
            raceDistanceName={params.raceDistanceName}
            isEdit
            planStart={params.startDate}
            error={planUpdate.error}
          />
        )}
      </QuestionScreen>
    </PlanEditUpdateScreen>
  );
}
