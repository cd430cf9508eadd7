import { addNetworkStateListener } from 'expo-network';

import { network } from './index.ts';

jest.mock('expo-network', () => ({
  getNetworkStateAsync: async () => ({ isConnected: true, type: 'WIFI' }),
  addNetworkStateListener: jest.fn(),
}));

const requests: { answer: (response: Response) => void; fail: (error: Error) => void }[] = [];
globalThis.fetch = () => new Promise((answer, fail) => requests.push({ answer, fail }));

const settle = () => new Promise((resolve) => setTimeout(resolve, 0));

test('a look that fails because its network is gone says nothing about the next one', async () => {
  await settle();
  jest.mocked(addNetworkStateListener).mock.lastCall![0]({ isConnected: true, type: 'CELLULAR' } as never);
  const [overWifi, overCellular] = requests;
  overCellular!.answer({} as Response);
  await settle();
  expect(network.state()).toBe('online');
  overWifi!.fail(new Error('The connection was lost'));
  await settle();
  expect(network.state()).toBe('online');
});
