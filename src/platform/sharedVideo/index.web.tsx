import { buildConfig } from '../buildConfig';
import { EmbeddedVideo } from './EmbeddedVideo';
import { SampleVideo } from './SampleVideo';

export type { SharedVideoProps } from './types';

/** Builds for the local backend have no videos of their own on the service. */
export const SharedVideo = buildConfig('LOCAL_BACKEND') ? SampleVideo : EmbeddedVideo;
