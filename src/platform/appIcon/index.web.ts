import { recordCall, simulatedDevice, type SimulatedState, simulateState } from '../simulator';
import { type ChangeIcon, ChangeIconError, ChangeIconErrorCode, DEFAULT_ICON, type GetIcon } from './types';

export { ChangeIconError, ChangeIconErrorCode } from './types';

declare module '../simulator' {
  interface SimulatedDevice {
    appIcon: SimulatedState<{ name: string; isChangeable: boolean }>;
  }
}

const state = simulateState('app-icon', { name: DEFAULT_ICON, isChangeable: true });

export const getIcon: GetIcon = async () => state.get().name;

export const changeIcon: ChangeIcon = async (name) => {
  if (!state.get().isChangeable) throw new ChangeIconError(ChangeIconErrorCode.notSupported);
  if (state.get().name === name) throw new ChangeIconError(ChangeIconErrorCode.alreadyInUse);
  try {
    await recordCall('appIcon', 'changeIcon', name);
  } catch (error) {
    throw new ChangeIconError(ChangeIconErrorCode.systemError, error);
  }
  state.set({ name });
};

simulatedDevice.appIcon = state;
