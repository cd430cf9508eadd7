import { buildConfig } from '../../buildConfig';

/** The world of the local backend that the app in the frame uses. */
export const backendAddress = () =>
  `${globalThis.localBackend ?? buildConfig('LOCAL_BACKEND')}/w/${new URLSearchParams(window.location.search).get('world') || 'main'}`;
