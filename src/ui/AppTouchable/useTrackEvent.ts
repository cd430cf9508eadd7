import { type TrackingEvent, TrackingEventType, useAnalytics } from '@/services/analytics';
import { logger } from '@/services/logger';

/** Events arrive under the title case of their name's JSON text; the log never sees their properties. */
export function useTrackEvent() {
  const { track } = useAnalytics();
  return ({ name, type = TrackingEventType.LOG, properties }: TrackingEvent) => {
    const trackedName = titleCase(JSON.stringify(name));
    if (type === TrackingEventType.EVENT_INTERCOM) track(trackedName, properties, true);
    else if (type === TrackingEventType.EVENT) track(trackedName, properties);
    logger.info(trackedName);
  };
}

const titleCase = (text: string) =>
  text.replace(/[\p{L}\p{N}]['’\p{L}\p{N}]*/gu, (word) => word[0]!.toUpperCase() + word.slice(1).toLowerCase());
