import { act, render, screen } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';

import { MkkvStorage } from '../store';
import { ExperimentFlag, FeatureFlag, Layer, LayerParameter, ParameterStore, useFeatureFlags } from '.';
import { readFlags } from './client';
import { FeatureFlagsProvider } from './FeatureFlagsProvider';

const calls = () => simulatedDevice.calls.filter(({ facility }) => facility === 'flags').map(({ call }) => call);
beforeEach(() => simulatedDevice.reset());

function Gate() {
  return useFeatureFlags().evaluate({ flag: FeatureFlag.STRENGTH_V2 }) ? 'on' : 'off';
}

it('redraws a reader when a gate changes', () => {
  render(
    <FeatureFlagsProvider>
      <Gate />
    </FeatureFlagsProvider>,
  );
  expect(screen.getByText('off')).toBeTruthy();
  act(() => simulatedDevice.flags.setGate(FeatureFlag.STRENGTH_V2, true));
  expect(screen.getByText('on')).toBeTruthy();
});

it.each([
  ['after a start', null, 'inactive', true],
  ['before a start succeeded', 'No network', 'inactive', false],
  ['under a countdown', null, 'countdown', false],
])('takes fresher values on the return to the front: %s', async (_, failure, recording, isRestarted) => {
  simulatedDevice.fail('flags.start', failure);
  MkkvStorage.set('RECORD_ACTIVITY_STATUS', recording);
  const { unmount } = render(<FeatureFlagsProvider>{null}</FeatureFlagsProvider>);
  await act(async () => {});
  simulatedDevice.system.set({ appState: 'background' });
  simulatedDevice.system.set({ appState: 'active' });
  expect(calls().includes('restart')).toBe(isRestarted);
  unmount();
});

it('reads experiments, layers and stores with their defaults', () => {
  simulatedDevice.flags.set({
    experiments: { more_dopamine: { isEnabled: 'yes' } },
    layers: { onboarding: { showTestimonial: 1, showSocialProof: '' } },
  });
  const flags = readFlags();
  expect(flags.evaluateExperimentFlag({ flag: ExperimentFlag.DOPAMINE })).toBe(true);
  expect(flags.evaluateExperimentFlag({ flag: ExperimentFlag.ADDITION_OF_MILES })).toBe(false);
  expect(
    flags.evaluateLayer({
      layerName: Layer.ONBOARDING,
      parameters: [LayerParameter.TESTIMONIAL, LayerParameter.SOCIAL_PROOF, LayerParameter.COACH_INTRODUCTION],
    }),
  ).toEqual({ showTestimonial: true, showSocialProof: false, showCoachIntroduction: false });
  const colour = { parameterStore: ParameterStore.APP_COLORS, parameter: 'any' };
  expect(flags.evaluateParameterStore(colour)).toBe('');
  expect(flags.evaluateParameterStore({ ...colour, parameterDefaultValue: null })).toBeNull();
});

it('switches the user only when the id or the labs membership changes', async () => {
  const { updateFeatureFlagUser } = readFlags();
  await updateFeatureFlagUser({ userID: 'ann', custom: { kelvoLabsUser: true } });
  expect(calls()).toEqual(['prefetch', 'switchUser']);
  await updateFeatureFlagUser({ userID: 'ann', email: 'new', custom: { kelvoLabsUser: true } });
  expect(calls()).toHaveLength(2);

  simulatedDevice.fail('flags.prefetch', 'Offline');
  await expect(updateFeatureFlagUser({ userID: 'bob' })).rejects.toThrow('Offline');
  expect(calls().at(-1)).toBe('prefetch');
});
