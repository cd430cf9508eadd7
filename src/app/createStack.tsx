import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
  type NativeStackScreenProps,
} from '@react-navigation/native-stack';
import type { ComponentType } from 'react';

import type { RouteName, RouteParams } from '@/services/routes';
import { useThemeColors } from '@/ui/theme';

type ScreenOptions<Name extends RouteName> =
  NativeStackNavigationOptions | ((props: NativeStackScreenProps<RouteParams, Name>) => NativeStackNavigationOptions);

type Screen<Name extends RouteName> = ComponentType<NativeStackScreenProps<RouteParams, Name>> | ComponentType;

/** Which screen each name opens in a stack. Without options a screen draws its own header. */
export type StackRoutes = {
  [Name in RouteName]?: Screen<Name> | { screen: Screen<Name>; options: ScreenOptions<Name> };
};

/** The same for the code that registers them, where each name's own type no longer matters. */
type StackRoute = ComponentType | { screen: ComponentType; options: NativeStackNavigationOptions };

const Stack = createNativeStackNavigator<RouteParams>();

/** A stack navigator made of its part of the route table. */
export function createStack(
  firstRoute: RouteName,
  routes: StackRoutes,
  screenOptions?: NativeStackNavigationOptions,
): ComponentType<{ initialRouteName?: RouteName }> {
  return function RouteStack({ initialRouteName = firstRoute }) {
    const { background } = useThemeColors();
    const contentStyle = { backgroundColor: background };
    return (
      <Stack.Navigator
        initialRouteName={initialRouteName}
        screenOptions={{ headerShown: false, contentStyle, ...screenOptions }}
      >
        {(Object.entries(routes) as [RouteName, StackRoute][]).map(([name, route]) => {
          const { screen, options } = typeof route === 'object' ? route : { screen: route };
          return <Stack.Screen key={name} name={name} component={screen} options={options} />;
        })}
      </Stack.Navigator>
    );
  };
}
