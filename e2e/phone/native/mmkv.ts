import type { MMKV } from 'react-native-mmkv';

import { whenErased, whenKilled } from '../support/nativeHalf';

// Under Jest the library brings a store of its own, which would not outlive the app.
const FILE = 'react-native-mmkv/src/createMMKV/createMockMMKV';

export const deviceStore: MMKV = jest.requireActual(FILE).createMockMMKV();
whenErased(() => deviceStore.clearAll());

const subscriptions: { remove(): void }[] = [];
whenKilled(() => subscriptions.splice(0).forEach((subscription) => subscription.remove()));

jest.doMock(FILE, () => ({
  createMockMMKV: (): MMKV =>
    Object.assign(Object.create(deviceStore), {
      addOnValueChangedListener(listener: (key: string) => void) {
        const subscription = deviceStore.addOnValueChangedListener(listener);
        subscriptions.push(subscription);
        return subscription;
      },
    }),
}));
