import { clock } from '@/platform/clock';
import { SpecialDay } from '@/text/constants/plans';

interface SpecialDayMetadata {
  id: SpecialDay;
  /** "dd-MM" */
  date: string;
  /** For so many days before and after its first moment it is greeted; 1 unless given. */
  rollingWindow?: number;
}

const SPECIAL_DAYS: readonly SpecialDayMetadata[] = [
  { id: SpecialDay.Christmas, date: '25-12' },
  { id: SpecialDay.NewYearsDay, date: '01-01' },
  { id: SpecialDay.Valentines, date: '14-02', rollingWindow: 2 },
];

/** Only this year's days count: nobody is wished a happy new year on 31 December. */
export function checkForSpecialDayToday(): SpecialDay | null {
  const now = new Date(clock.now());
  const isNear = ({ date, rollingWindow = 1 }: SpecialDayMetadata) => {
    const [day = 1, month = 1] = date.split('-').map(Number);
    const midnight = (daysLater: number) => new Date(now.getFullYear(), month - 1, day + daysLater);
    return midnight(-rollingWindow) <= now && now <= midnight(rollingWindow);
  };
  return SPECIAL_DAYS.find(isNear)?.id ?? null;
}
