import { type ComponentRef, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { View } from 'react-native';

import { clock } from '@/platform/clock';
import { isAndroid } from '@/platform/device';

import { captureViewShot } from '../captureViewShot';
import { isPicture } from '../card/ShareWorkoutCard';
import { hasMapBackground } from '../card/ShareWorkoutCardBackgroundImage';
import { AVAILABLE_CARD_DIMENSIONS, DataVisualId, type ShareToRouteParams } from '../vocabulary';

type ViewShot = ComponentRef<typeof View>;

/** "maps": the live maps alone are photographed; "cards": whole cards; "ready": there is nothing left to draw. */
type Phase = 'maps' | 'cards' | 'ready';

const AFTER_MAPS_MS = 2000;
const SETTLING_MS = 3000;
/** Charts and long texts over a picture take longer. */
const SLOW_SETTLING_MS = 3500;
/** A map that never loads mustn't hold the card up. */
const MAP_PATIENCE_MS = 10_000;

const SLOW_VISUALS: DataVisualId[] = [DataVisualId.ELEVATION_GRAPH, DataVisualId.PACE_GRAPH, DataVisualId.DESCRIPTION];
const NONE_LOADED = AVAILABLE_CARD_DIMENSIONS.map(() => false);

/** Photographs the card at each ratio, once its maps, charts and pictures have been drawn. */
export function useCardCapture(
  { selectedDataVisualId, selectedBackgroundId, shareData }: ShareToRouteParams,
  keepFiles: (paths: readonly (string | undefined)[]) => void,
) {
  const hasLiveMaps =
    selectedDataVisualId !== DataVisualId.PASSPORT && hasMapBackground(shareData, selectedBackgroundId);
  // Android photographs a map over whatever lies in front of it, so it is taken alone first.
  const [firstPhase] = useState<Phase>(() => (hasLiveMaps && isAndroid() ? 'maps' : 'cards'));

  const [phase, setPhase] = useState(firstPhase);
  const [mapsLoaded, setMapsLoaded] = useState(NONE_LOADED);
  const [isPatient, setIsPatient] = useState(true);
  const [mapImages, setMapImages] = useState<(string | undefined)[]>([]);
  const [cardImages, setCardImages] = useState<(string | undefined)[]>([]);
  const views = useRef<(ViewShot | null)[]>([]);

  const needsMaps = hasLiveMaps && (phase === 'maps' || mapImages.length === 0);
  const isDrawn = !needsMaps || !isPatient || mapsLoaded.every(Boolean);

  const isSlow = isPicture(selectedBackgroundId) && SLOW_VISUALS.includes(selectedDataVisualId);
  const delay = phase === 'maps' || mapImages.length > 0 ? AFTER_MAPS_MS : isSlow ? SLOW_SETTLING_MS : SETTLING_MS;

  const photograph = useEffectEvent(async (isCurrent: () => boolean) => {
    const name = phase === 'maps' ? 'mapBackgroundImage_' : 'fullImage_';
    const taken = await Promise.all(
      AVAILABLE_CARD_DIMENSIONS.map((_, index) => captureViewShot(views.current[index] ?? null, name + index)),
    );
    keepFiles(taken);
    if (!isCurrent()) return;
    // Without its picture a map would be drawn over all that the card says.
    if (phase === 'maps' && taken.every(Boolean)) {
      setMapImages(taken);
      setPhase('cards');
    } else {
      setCardImages(phase === 'maps' ? [] : taken);
      setPhase('ready');
    }
  });

  useEffect(() => {
    if (phase === 'ready' || !isDrawn) return;
    let isCurrent = true;
    const timer = clock.setTimeout(() => void photograph(() => isCurrent), delay);
    return () => {
      isCurrent = false;
      clock.clearTimeout(timer);
    };
  }, [phase, isDrawn, delay]);

  useEffect(() => {
    if (!needsMaps || isDrawn) return;
    const timer = clock.setTimeout(() => setIsPatient(false), MAP_PATIENCE_MS);
    return () => clock.clearTimeout(timer);
  }, [needsMaps, isDrawn]);

  return {
    phase,
    mapImages,
    cardImages,
    /** For the view of the ratio at this place. */
    viewRef: (index: number) => (view: ViewShot | null) => void (views.current[index] = view),
    onMapLoaded: (index: number) =>
      setMapsLoaded((loaded) => loaded.map((isLoaded, place) => isLoaded || place === index)),
    retry: () => {
      setMapsLoaded(NONE_LOADED);
      setMapImages([]);
      setIsPatient(true);
      setPhase(firstPhase);
    },
  };
}
