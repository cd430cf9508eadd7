import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import { createNavigationContainerRef, NavigationContainer, NavigationIndependentTree } from '@react-navigation/native';
import { act, render, screen, within } from '@testing-library/react';
import { type ReactNode, useEffect, useRef } from 'react';

import { simulatedDevice } from '@/platform/simulator';
import { addLogSink } from '@/services/logger';
import { ROUTE_PLAN_MILESTONE, ROUTE_SECURE_ROOT } from '@/services/routes';
import { MkkvStorage } from '@/services/store';
import { press, renderInApp } from '@/testing';
import { AppBottomSheetModal } from '@/ui/AppBottomSheetModal';

import { createStack } from './createStack';
import { RootBoundary } from './RootBoundary';
import { withSheets } from './withSheets';

let isBroken: boolean;
let reported: string[];
addLogSink(({ level, text }) => level === 'error' && reported.push(text));

function fragile(text: string) {
  if (isBroken) throw new Error('Broken');
  return text;
}
const Blank = () => null;
const Fragile = () => fragile('mended');

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  isBroken = true;
  reported = [];
});

describe('in a stack', () => {
  const HOME = ROUTE_SECURE_ROOT;
  const NEXT = ROUTE_PLAN_MILESTONE;
  const container = createNavigationContainerRef();

  async function show(next: unknown, names = [HOME, NEXT], Home: () => ReactNode = () => 'home') {
    const Stack = withSheets(createStack(HOME as never, { [HOME]: Home, [NEXT]: next } as never));
    await renderInApp(
      <NavigationIndependentTree>
        <NavigationContainer ref={container} initialState={{ routes: names.map((name) => ({ name })) }}>
          <Stack />
        </NavigationContainer>
      </NavigationIndependentTree>,
    );
  }

  function FailingEffect() {
    useEffect(() => void fragile(''), []);
    return 'mended';
  }

  function FailingSheet() {
    const sheet = useRef<BottomSheetModal>(null);
    useEffect(() => sheet.current?.present(), []);
    return (
      <AppBottomSheetModal ref={sheet} aria-label="Sheet">
        <Fragile />
      </AppBottomSheetModal>
    );
  }

  test.each([
    ['screen', 'while it draws', Fragile],
    ['screen', 'in an effect', FailingEffect],
    ['screen', 'in its sheet', FailingSheet],
    ['header', 'while it draws', { screen: Blank, options: { header: () => <Fragile /> } }],
    ['header', 'as it is made', { screen: Blank, options: () => ({ header: () => fragile('mended') }) }],
  ])('a %s that throws %s is reported, and can be tried again', async (part, _when, next) => {
    await show(next);
    expect(within(await screen.findByTestId(`failed-${part}`)).getByRole('button', { name: 'Go back' })).toBeTruthy();
    expect(reported).toEqual([`The ${part} ${NEXT} failed`]);

    isBroken = false;
    await press('Refresh');
    await screen.findAllByText('mended');
    expect(screen.queryByTestId(`failed-${part}`)).toBeNull();
  });

  test.each([[[HOME, NEXT]], [[NEXT]]])('from a failed screen in %j the way back leads home', async (names) => {
    await show(Fragile, names as never);
    await press('Go back');
    expect(container.getRootState()?.routes.map(({ name }) => name)).toEqual([HOME]);
  });

  test('a failed start screen offers no way back', async () => {
    await show(Fragile, [HOME], Fragile);
    expect(screen.getByTestId('failed-screen')).toBeTruthy();
    expect(screen.queryByRole('button', { name: 'Go back' })).toBeNull();
  });

  test.each([
    ['drops the stored cache', () => {}, 'Refresh', undefined],
    ['keeps it without a connection', () => simulatedDevice.network.set({ state: 'offline' }), 'Try again', '{}'],
    ['keeps it during a run', () => MkkvStorage.set('RECORD_ACTIVITY_STATUS', 'active'), 'Refresh', '{}'],
  ])('a new try %s', async (_name, prepare, button, left) => {
    await show(Fragile);
    // The cache is stored a little after its last change, which may still lie ahead.
    simulatedDevice.clock.stop();
    act(() => prepare());
    MkkvStorage.set('API_CACHE', '{}');
    await press(button);
    expect(MkkvStorage.getString('API_CACHE')).toBe(left);
  });
});

describe('at the root', () => {
  const RUNNERS_OWN = ['RECORD_ACTIVITY', 'RECORD_WAYPOINTS', 'RECORD_WORKOUTS', 'APPLE_HEALTH_WORKOUTS', 'USER_ID'];

  test('a failure takes the stored cache and nothing else, and the app starts again by itself', () => {
    for (const key of [...RUNNERS_OWN, 'API_CACHE']) MkkvStorage.set(key, 'kept');
    const App = () => (MkkvStorage.getString('API_CACHE') ? fragile('') : 'the app');
    render(
      <RootBoundary>
        <App />
      </RootBoundary>,
    );
    expect(screen.getByText('the app')).toBeTruthy();
    expect(reported).toEqual(['The app failed']);
    expect(RUNNERS_OWN.filter((key) => MkkvStorage.getString(key) === 'kept')).toEqual(RUNNERS_OWN);
  });

  test('a failure that comes back waits for the runner, in front of the splash screen', async () => {
    await act(async () =>
      render(
        <RootBoundary>
          <Fragile />
        </RootBoundary>,
      ),
    );
    expect(reported).toHaveLength(2);
    expect(simulatedDevice.calls).toContainEqual(expect.objectContaining({ call: 'hideSplash' }));

    await press('Refresh');
    expect(reported).toHaveLength(3);
    isBroken = false;
    await press('Refresh');
    expect(screen.getByText('mended')).toBeTruthy();
  });
});
