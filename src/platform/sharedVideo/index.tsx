import { Platform } from 'react-native';
import YoutubePlayer from 'react-native-youtube-iframe';

import { buildConfig } from '../buildConfig';
import { SampleVideo } from './SampleVideo';
import type { SharedVideoProps } from './types';

export type { SharedVideoProps } from './types';

// Android crashes when a fully opaque web view is animated away.
const WEB_VIEW_STYLE = { opacity: Platform.OS === 'android' ? 0.99 : 1 };

/** A video of the video-sharing service, in that service's own player. */
const EmbeddedVideo = ({ videoId, height, plays, isMuted, onReady, onStateChange, onError }: SharedVideoProps) => (
  <YoutubePlayer
    videoId={videoId}
    height={height}
    play={plays}
    mute={isMuted}
    onReady={onReady}
    onChangeState={onStateChange}
    forceAndroidAutoplay
    webViewProps={{ onError }}
    webViewStyle={WEB_VIEW_STYLE}
  />
);

/** Builds for the local backend have no videos of their own on the service. */
export const SharedVideo = buildConfig('LOCAL_BACKEND') ? SampleVideo : EmbeddedVideo;
