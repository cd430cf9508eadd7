import { clock } from '../clock';
import { conditions, fixAt } from '../location/trackPlayer';
import type { Coordinate } from './types';

const PERIOD_MS = 1000;

/** Where the simulated runner is, or the browser itself: at once, and then whenever that changes. */
export function watchPlace(listener: (place: Coordinate) => void): () => void {
  let last: Coordinate | undefined;
  function tell(place: Coordinate | null) {
    if (!place || (place.latitude === last?.latitude && place.longitude === last.longitude)) return;
    last = { latitude: place.latitude, longitude: place.longitude };
    listener(last);
  }

  if (conditions.get().source === 'browser') {
    const watch = navigator.geolocation.watchPosition(({ coords }) => tell(coords));
    return () => navigator.geolocation.clearWatch(watch);
  }
  const look = () => tell(fixAt(clock.now()));
  look();
  const timer = clock.setInterval(look, PERIOD_MS);
  return () => clock.clearInterval(timer);
}
