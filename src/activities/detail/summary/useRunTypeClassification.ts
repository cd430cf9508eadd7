import { useEffect, useEffectEvent, useState } from 'react';

import { type Activity, type Maybe, RunTypeClassification, useGetActivityRunTypeClassificationQuery } from '@/api';
import { clock } from '@/platform/clock';
import { ANIMATION_DURATION } from '@/ui/motion';

const POLL_MS = ANIMATION_DURATION.dur3000;
const MOST_POLLS = 5;

const { Pending, Unclassified } = RunTypeClassification;
const isOpen = (verdict: Maybe<RunTypeClassification> | undefined) => verdict === Pending || verdict === Unclassified;

/** The server works out what kind of run it was a little after the upload. Asks until it knows, but not for ever. */
export function useRunTypeClassification(id: string, activity?: Maybe<Pick<Activity, 'runType' | 'predictedRunType'>>) {
  const { data, loading, refetch } = useGetActivityRunTypeClassificationQuery({
    variables: { id },
    fetchPolicy: 'network-only',
  });
  const [hasGivenUp, setHasGivenUp] = useState(false);
  const predicted = activity?.predictedRunType;
  const verdict = [data?.getRunTypeClassification, predicted].find((each) => each && !isOpen(each));
  const isWaiting = !verdict && !hasGivenUp && (!activity || isOpen(predicted));

  // A poll that fails leaves all as it was.
  const poll = useEffectEvent(() => refetch().catch(() => {}));
  useEffect(() => {
    if (loading || !isWaiting) return;
    let polls = 0;
    const timer = clock.setInterval(() => {
      polls += 1;
      if (polls <= MOST_POLLS) void poll();
      else setHasGivenUp(true);
    }, POLL_MS);
    return () => clock.clearInterval(timer);
  }, [loading, isWaiting]);

  return {
    classification: verdict ?? Unclassified,
    analysing: isWaiting && predicted === Pending && !activity?.runType,
  };
}

export type Classification = ReturnType<typeof useRunTypeClassification>;
