import { useEffect, useEffectEvent, useRef } from 'react';

import type { SharedVideoProps } from './types';

interface Player {
  playVideo(): void;
  pauseVideo(): void;
  mute(): void;
  unMute(): void;
  destroy(): void;
}

interface PlayerApi {
  ready(run: () => void): void;
  Player: new (
    place: HTMLElement,
    options: {
      videoId: string;
      width: string;
      height: number;
      events: { onReady(): void; onStateChange(event: { data: number }): void };
    },
  ) => Player;
}

const SCRIPT = 'https://www.youtube.com/iframe_api';
const STATES: Record<number, string> = { 0: 'ended', 1: 'playing', 2: 'paused', 3: 'buffering', 5: 'video cued' };

let api: Promise<PlayerApi> | undefined;

function loadApi(): Promise<PlayerApi> {
  api ??= new Promise<PlayerApi>((resolve, reject) => {
    const script = Object.assign(document.createElement('script'), { src: SCRIPT });
    script.onerror = () => {
      api = undefined;
      reject(new Error('The video player did not load'));
    };
    script.onload = () => {
      const { YT } = window as unknown as { YT: PlayerApi };
      YT.ready(() => resolve(YT));
    };
    document.head.append(script);
  });
  return api;
}

export function EmbeddedVideo({ videoId, height, plays, isMuted, ...events }: SharedVideoProps) {
  const place = useRef<HTMLDivElement>(null);
  const player = useRef<Player>(null);

  const onReady = useEffectEvent((created: Player) => {
    player.current = created;
    if (isMuted) created.mute();
    if (plays) created.playVideo();
    events.onReady();
  });
  const onStateChange = useEffectEvent((state: number) => events.onStateChange(STATES[state] ?? 'unstarted'));
  const onError = useEffectEvent(() => events.onError());

  useEffect(() => {
    let created: Player | undefined;
    let isGone = false;
    loadApi().then(
      ({ Player }) => {
        if (isGone || !place.current) return;
        const frame = place.current.appendChild(document.createElement('div'));
        const next: Player = new Player(frame, {
          videoId,
          width: '100%',
          height,
          events: { onReady: () => onReady(next), onStateChange: ({ data }) => onStateChange(data) },
        });
        created = next;
      },
      () => !isGone && onError(),
    );
    return () => {
      isGone = true;
      player.current = null;
      created?.destroy();
    };
  }, [videoId, height]);

  useEffect(() => {
    if (plays) player.current?.playVideo();
    else player.current?.pauseVideo();
  }, [plays]);

  useEffect(() => {
    if (isMuted) player.current?.mute();
    else player.current?.unMute();
  }, [isMuted]);

  return <div ref={place} style={{ width: '100%', height }} />;
}
