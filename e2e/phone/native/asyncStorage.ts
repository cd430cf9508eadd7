import { whenErased } from '../support/nativeHalf';

const storage = require('@react-native-async-storage/async-storage/jest/async-storage-mock');
whenErased(() => void storage.clear());

jest.doMock('@react-native-async-storage/async-storage', () => ({ __esModule: true, default: storage }));
