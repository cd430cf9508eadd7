import { Coach } from '@/api/enums';

const COACHES: readonly unknown[] = Object.values(Coach);

/** Who trains the runner: the plan's own coaches, or the usual team. The running physiotherapist looks after all. */
export function coachList(planCoaches: readonly (Coach | null)[] | null | undefined): Coach[] {
  const known = (planCoaches ?? []).filter((coach): coach is Coach => COACHES.includes(coach));
  const team = known.length > 0 ? known : [Coach.Zuvo, Coach.Ravik];
  return [...new Set([...team, Coach.Vorel])];
}
