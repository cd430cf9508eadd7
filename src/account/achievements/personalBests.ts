import type { GetAllPbsQuery, PersonalBest } from '@/api';
import { type EstimatedRaceTimeTypeV2, PbType } from '@/api/enums';
import { ESTIMATED_RACE_TIME_PB_MAP, pbTypes } from '@/running/personalBests/tables';

/** A record, or the place of one: its `id` begins with the distance's type. */
export type PbOrStub = Pick<PersonalBest, 'id'> & Partial<PersonalBest>;

const typeIn = ({ id }: PbOrStub) => pbTypes.find((type) => type === id.split('_')[0]);

export const getPbType = (pb: PbOrStub): PbType => typeIn(pb) ?? PbType.Km;

/** All that the runner has held for a distance, newest first. */
export const filterAndSortPbs = <Pb extends PbOrStub>(pbs: readonly Pb[] | null | undefined, type: PbType): Pb[] =>
  (pbs ?? []).filter((pb) => typeIn(pb) === type).sort((a, b) => (b.createdOn ?? 0) - (a.createdOn ?? 0));

/** The current record. The one that the page was opened with stands in while it is there, or until the list is. */
export function shownPb(opened: PbOrStub, history: readonly PbOrStub[] | undefined): PbOrStub | undefined {
  if (!history) return opened;
  return history.find(({ active }) => active) ?? history.find(({ id }) => id === opened.id);
}

/** What the plan expects of the runner now, in milliseconds. */
export function estimateFor(type: PbType, data: GetAllPbsQuery | undefined): number | undefined {
  const plan = data?.getActiveOrderV2?.plan;
  const times = plan?.weeks?.[plan.activeWeekIndex ?? 0]?.estCurrentRaceTimesV2 ?? [];
  const time = times.find(
    (each) => each?.key && ESTIMATED_RACE_TIME_PB_MAP[each.key as EstimatedRaceTimeTypeV2] === type,
  );
  return time?.secs ? time.secs * 1000 : undefined;
}
