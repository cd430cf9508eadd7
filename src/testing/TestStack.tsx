import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';

import { navigationRef } from '@/services/navigation';
import * as routeNames from '@/services/routes/names';

const Stack = createNativeStackNavigator();

/** What a test's screen was opened from. */
const BENEATH = 'Beneath';

export interface TestScreen {
  name: string;
  params?: object;
  draw(props: object): ReactNode;
}

const Elsewhere = () => null;

/** A real stack that shows one screen over another. Every other route of the app opens too, but is empty. */
export function TestStack({ name, params, draw }: TestScreen) {
  const others = [BENEATH, ...Object.values(routeNames)].filter((other) => other !== name);
  return (
    <NavigationContainer ref={navigationRef} initialState={{ index: 1, routes: [{ name: BENEATH }, { name, params }] }}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        {others.map((other) => (
          <Stack.Screen key={other} name={other} component={Elsewhere} />
        ))}
        <Stack.Screen name={name}>{draw}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>
  );
}

/** The open routes from the test's own screen upwards; none once it has gone back. */
export const openRoutes = (): { name: string; params?: object }[] =>
  (navigationRef.getRootState()?.routes ?? [])
    .filter(({ name }) => name !== BENEATH)
    .map(({ name, params }) => ({ name, params }));

export const openRouteNames = (): string[] => openRoutes().map(({ name }) => name);
