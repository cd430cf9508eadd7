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

test('a network that leads nowhere is found out although Android tells of its signal meanwhile', async () => {
  const tell = (type: string) =>
    jest.mocked(addNetworkStateListener).mock.lastCall![0]({ isConnected: true, type } as never);
  tell('WIFI');
  requests.at(-1)!.fail(new Error('No answer'));
  await settle();
  expect(network.state()).toBe('offline');
  const looks = requests.length;
  tell('WIFI');
  tell('WIFI');
  expect(requests).toHaveLength(looks + 1);
  requests.at(-1)!.answer({} as Response);
  await settle();
  expect(network.state()).toBe('online');
});
