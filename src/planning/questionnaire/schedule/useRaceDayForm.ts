import { useState } from 'react';

import type { DaysOfWeek } from '@/api/enums';
import { useAnswer } from '@/running/questions/useAnswer';
import { type CalendarDay, weeksBetween } from '@/services/calendarDay';
import { today } from '@/services/today';
import { strings } from '@/text';
import { dateToDaysOfWeek } from '@/text/calendar';
import { raceNameSchema } from '@/text/validation';
import { tidyTyped } from '@/text/words';

import { validateV1RaceDay } from '../dates/raceDay';
import { planLengthMessage } from './raceDayRules';

interface RaceDayQuestion {
  planLength: number;
  /** Where the plan ends when it has all its weeks. */
  planRaceDate: CalendarDay;
  initial: { hasRace: boolean; raceDate: CalendarDay; raceDay?: DaysOfWeek; raceName?: string };
  /** Warns of missed weeks also for a date that can't be taken. */
  warnsOnWeekdays?: boolean;
}

export type RaceDayForm = ReturnType<typeof useRaceDayForm>;

/** Holds when a catalogue plan ends: on the date of a race, or just on a Saturday or a Sunday. */
export function useRaceDayForm({ planLength, planRaceDate, initial, warnsOnWeekdays }: RaceDayQuestion) {
  const { errors } = strings.whenRaceDay;
  const needsWarning = (date: CalendarDay) => date < planRaceDate && (!!warnsOnWeekdays || validateV1RaceDay(date));
  // Another race or another plan is asked about anew.
  const about = `${initial.raceName ?? ''} ${initial.raceDate} ${planLength}`;
  const [hasRace, setHasRace] = useAnswer(`hasRace ${about}`, initial.hasRace);
  const [raceDate, setRaceDate] = useAnswer(`raceDate ${about}`, initial.raceDate);
  const [raceDay, setRaceDay] = useAnswer(`raceDay ${about}`, initial.raceDay);
  // A name that the runner hasn't typed may have any length.
  const [name, setName] = useAnswer<{ text: string; error?: string }>(`raceName ${about}`, {
    text: initial.raceName ?? '',
  });
  const [isWarning, setIsWarning] = useState(() => needsWarning(raceDate));

  const isWeekday = !validateV1RaceDay(raceDate);
  const dated = hasRace && !isWeekday ? raceDate : undefined;

  return {
    hasRace,
    setHasRace,
    raceDate,
    raceDay,
    name,
    dateMessage: isWeekday ? errors.satSunRace : planLengthMessage(raceDate, planRaceDate, planLength),
    warning: {
      isOpen: isWarning,
      message: errors.raceDateShorterThanPlanLong(
        planLength,
        weeksBetween(today(), raceDate),
        weeksBetween(raceDate, planRaceDate),
      ),
      close: () => setIsWarning(false),
    },
    isValid: hasRace ? !isWeekday && !name.error : !!raceDay,
    /** Its weekday is always that of its date. */
    answer: {
      raceDay: dated ? dateToDaysOfWeek(dated) : (raceDay ?? 'SATURDAY'),
      raceDate: dated,
      raceName: (dated && name.text) || undefined,
    },

    onChangeDate(date: CalendarDay) {
      setRaceDate(date);
      setIsWarning(needsWarning(date));
      if (validateV1RaceDay(date)) setRaceDay(dateToDaysOfWeek(date));
    },
    onSetRaceDay: setRaceDay,
    onChangeName(typed: string) {
      const text = tidyTyped(typed);
      setName({ text, error: raceNameSchema(text) });
    },
  };
}
