import type Hls from 'hls.js';
import { type ComponentProps, type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';

interface WebVideoProps extends Omit<ComponentProps<'video'>, 'ref' | 'src'> {
  ref?: Ref<HTMLVideoElement>;
  /** Of a stream (HLS) or a file. */
  uri: string;
  plays: boolean;
}

const loadHelp = () => import('hls.js');
const canUseHelp = () =>
  'MediaSource' in window && !document.createElement('video').canPlayType('application/vnd.apple.mpegurl');

/** The browser's own player. Firefox and older versions of Chrome are helped with streams. */
export function WebVideo({ ref, uri, plays, ...video }: WebVideoProps) {
  const player = useRef<HTMLVideoElement>(null);
  useImperativeHandle(ref, () => player.current!);
  const needsHelp = /\.m3u8($|\?)/.test(uri) && canUseHelp();

  // A video that has left the page keeps all that it has loaded, until it is told that it has no source any more.
  useEffect(() => {
    if (needsHelp) return;
    const video = player.current!;
    video.src = uri;
    return () => {
      video.removeAttribute('src');
      video.load();
    };
  }, [uri, needsHelp]);

  const steer = useEffectEvent(() => {
    if (!plays) player.current?.pause();
    // Refused when it can't be loaded, and when it sounds before the page has been touched.
    else player.current?.play()?.catch(() => {});
  });
  useEffect(() => steer(), [plays, uri]);

  useEffect(() => {
    if (!needsHelp) return;
    let stream: Hls | undefined;
    let isGone = false;
    const tellError = () => !isGone && player.current?.dispatchEvent(new Event('error'));
    loadHelp().then(({ default: Hls }) => {
      if (isGone || !player.current) return;
      stream = new Hls();
      stream.on(Hls.Events.ERROR, (_, { fatal }) => fatal && tellError());
      stream.loadSource(uri);
      stream.attachMedia(player.current);
      steer();
    }, tellError);
    return () => {
      isGone = true;
      stream?.destroy();
    };
  }, [uri, needsHelp]);

  return <video ref={player} playsInline {...video} />;
}
