import { turboModule } from '../support/nativeHalf';

export const mixpanel = turboModule('MixpanelReactNative', { getDistinctId: async () => 'anonymous' });
