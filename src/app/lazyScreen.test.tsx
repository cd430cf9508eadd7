import { globSync, readFileSync } from 'node:fs';

import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { render, screen } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';
import { pass, settle } from '@/testing';
import { AppText } from '@/ui/AppText';
import { ErrorBoundary } from '@/ui/ErrorBoundary';

import { lazyScreen, preloadScreens } from './lazyScreen';

const Tab = createBottomTabNavigator();
const codeOf = (name: string) => ({ Screen: () => <AppText>{`The ${name} screen`}</AppText> });

beforeEach(() => simulatedDevice.clock.stop());

test('the screen that is seen loads at once; after it those behind it, then those that it leads to', async () => {
  const loaded: string[] = [];
  const lazy = (name: string) =>
    lazyScreen(async () => {
      loaded.push(name);
      if (name === 'broken') throw new Error('No such module');
      return codeOf(name);
    }, 'Screen');
  const [Behind, Front] = [lazy('behind'), lazy('front')];
  lazy('unrelated');

  render(
    <NavigationContainer>
      <Tab.Navigator initialRouteName="Front" screenOptions={{ lazy: false }}>
        <Tab.Screen name="Behind" component={Behind} />
        <Tab.Screen name="Front" component={Front} />
      </Tab.Navigator>
    </NavigationContainer>,
  );
  preloadScreens([Front, lazy('broken'), lazy('pushed')]);
  await settle();
  screen.getByText('The front screen');
  expect(loaded).toEqual(['front']);

  await pass(2000, 200);
  screen.getByText('The behind screen');
  expect(loaded).toEqual(['front', 'behind', 'broken', 'pushed']);
});

test('code that a lost connection holds back is asked for again; any other failure is thrown', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const load = jest
    .fn(async () => codeOf('late'))
    .mockRejectedValueOnce(Object.assign(new Error(), { name: 'AsyncRequireError' }));
  const Late = lazyScreen(load, 'Screen');
  const Broken = lazyScreen<'Screen', ReturnType<typeof codeOf>>(() => Promise.reject(new Error('Broken')), 'Screen');
  const onError = jest.fn();
  render(
    <>
      <Late />
      <ErrorBoundary onError={onError} fallback={() => null}>
        <Broken />
      </ErrorBoundary>
    </>,
  );
  await settle();
  expect(onError.mock.calls[0]?.[0]).toMatchObject({ message: 'Broken' });
  expect(screen.queryByText('The late screen')).toBeNull();

  await pass(1000);
  screen.getByText('The late screen');
});

test('route tables name screens through lazyScreen, but for the first that a new runner sees', () => {
  const imported = globSync('src/app/{routeTable/*,*Navigator.tsx}')
    .filter((file) => !file.includes('.test.'))
    .flatMap(
      (file) => readFileSync(file, 'utf8').match(/^import (?!type )[^;]+ from '@\/(?!ui|services)[^']+'/gm) ?? [],
    )
    .flatMap((line) => line.split(' from ')[0]!.match(/\b[A-Z]\w*(Screen|Modal|Home|Feed)(V\d)?\b/g) ?? []);
  expect(imported).toEqual(['WelcomeScreen']);
});
