import { screen } from '@testing-library/react';

import { AuthContext, useAuthSelector } from '@/services/authContext';
import { AuthState } from '@/services/authRef';
import { renderInApp, server } from '@/testing';
import { AppText } from '@/ui/AppText';

import { useRecordProfile } from './useRecordProfile';

const Unit = () => <AppText>Counts in {useRecordProfile()?.unitOfMeasurementV2 ?? 'nothing'}</AppText>;

function Launch({ authState }: { authState?: AuthState }) {
  const session = useAuthSelector((value) => value);
  return (
    <AuthContext value={{ ...session, authState, isLoggedIn: authState === AuthState.AUTHENTICATED }}>
      <Unit />
    </AuthContext>
  );
}

test('a run that is taken up at a launch has its runner’s settings before it is known who is signed in', async () => {
  const { rerender } = await renderInApp(<Launch />, {
    as: 'ana',
    world: { accounts: { ana: { profile: { unitOfMeasurementV2: 'KILOMETERS' } } } },
  });
  screen.getByText('Counts in KILOMETERS');
  expect(server.asked()).toEqual([]);
  await rerender(<Launch authState={AuthState.AUTHENTICATED} />);
  expect(server.asked()).toEqual(['GetUserRecordSettings']);
  await rerender(<Launch authState={AuthState.UNAUTHORIZED} />);
  screen.getByText('Counts in nothing');
});
