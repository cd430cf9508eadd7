import { turboModule } from '../support/nativeHalf';

export const intercom = turboModule('IntercomModule');
export const intercomEvents = turboModule('IntercomEventEmitter');
