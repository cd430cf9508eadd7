import { Platform } from 'react-native';

/** For what moves at every frame of a drag: without it a browser paints the whole page again each time. */
export const OWN_LAYER: object | undefined = Platform.select({ web: { willChange: 'transform, opacity' } });
