import { type CSSProperties, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { createPortal } from 'react-dom';

import { useGround } from './ground';
import { landColor, routeLayer, styleOf } from './style';
import type { MapMarker, MapViewProps } from './types';
import { watchPlace } from './watchPlace';
import type { WebMap, WebMapEvent } from './webMap';

export { cameraFitting } from './geometry';
export type * from './types';

/** The library is a megabyte, which comes with the first map. */
const loadLibrary = () =>
  typeof WebGL2RenderingContext === 'undefined' ? Promise.reject(new Error('No WebGL')) : import('./webMap');

export function MapView({
  ref,
  styleUrl,
  rules,
  firstCamera,
  route,
  routeColor,
  routeWidth,
  markers,
  showsUserLocation,
  zoomEnabled,
  scrollEnabled,
  onReady,
  onLoaded,
  onMovedByHand,
  onCameraRested,
  onUserLocation,
}: MapViewProps) {
  const box = useRef<HTMLDivElement>(null);
  const [map, setMap] = useState<WebMap>();
  const [credit, setCredit] = useState('');
  const { ground, onDrawn } = useGround(styleUrl, onLoaded);

  const hear = useEffectEvent((event: WebMapEvent) => {
    if (event.kind === 'ready') onReady();
    else if (event.kind === 'drawn') onDrawn();
    else if (event.kind === 'movedByHand') onMovedByHand();
    else if (event.kind === 'rested') onCameraRested(event.camera);
    else if (event.kind === 'credit') setCredit(event.text);
  });
  const cameraNow = useEffectEvent(() => firstCamera);
  const tellPlace = useEffectEvent(onUserLocation);

  useEffect(() => {
    let isGone = false;
    let made: WebMap | undefined;
    loadLibrary()
      .then(({ createWebMap }) => {
        if (isGone) return;
        made = createWebMap(box.current!, cameraNow(), hear);
        setMap(made);
      })
      // The bare land is then all there is to wait for.
      .catch(() => {
        if (isGone) return;
        hear({ kind: 'ready' });
        hear({ kind: 'drawn' });
      });
    return () => {
      isGone = true;
      made?.remove();
    };
  }, []);

  useEffect(() => map?.setRoute(route), [map, route]);
  useEffect(
    () => map?.setLook(styleOf(rules, ground), routeLayer(routeColor, routeWidth)),
    [map, rules, ground, routeColor, routeWidth],
  );
  useEffect(() => map?.setGestures(zoomEnabled, scrollEnabled), [map, zoomEnabled, scrollEnabled]);

  useEffect(() => {
    if (!map || !showsUserLocation) return;
    return watchPlace((place) => {
      map.setRunner(place);
      tellPlace(place);
    });
  }, [map, showsUserLocation]);

  useImperativeHandle(ref, () => ({ moveCamera: async (target, ms) => map?.moveCamera(target, ms) }));

  return (
    <>
      <div ref={box} style={{ ...FILL, background: landColor(rules) }} />
      {map && markers.map((marker) => <Pin key={marker.id} map={map} {...marker} />)}
      {credit && <small style={CREDIT}>{credit}</small>}
    </>
  );
}

function Pin({ map, coordinate: { latitude, longitude }, view }: MapMarker & { map: WebMap }) {
  const [element] = useState(() => document.createElement('div'));
  useEffect(() => map.pin(element, { latitude, longitude }), [map, element, latitude, longitude]);
  return createPortal(view, element);
}

const FILL: CSSProperties = { position: 'absolute', inset: 0 };
const CREDIT: CSSProperties = { position: 'absolute', left: 8, bottom: 8, font: '10px sans-serif', color: '#8A8A8A' };
