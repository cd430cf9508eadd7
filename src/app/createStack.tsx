import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
  type NativeStackScreenProps,
} from '@react-navigation/native-stack';
import type { ComponentType } from 'react';

import type { RouteName, RouteParams } from '@/services/routes';
import { type Themes, useThemeColors } from '@/ui/theme';
import { ThemeProvider } from '@/ui/theme/ThemeProvider';

type ScreenOptions<Name extends RouteName> =
  NativeStackNavigationOptions | ((props: NativeStackScreenProps<RouteParams, Name>) => NativeStackNavigationOptions);

type Screen<Name extends RouteName> = ComponentType<NativeStackScreenProps<RouteParams, Name>> | ComponentType;

/** Which screen each name opens in a stack. A screen without a `header` among its options draws its own. */
export type StackRoutes = {
  [Name in RouteName]?: Screen<Name> | { screen: Screen<Name>; options: ScreenOptions<Name> };
};

/** The same for the code that registers them, where each name's own type no longer matters. */
type StackRoute = ComponentType | { screen: ComponentType; options: NativeStackNavigationOptions };

interface StackProps {
  initialRouteName?: RouteName;
}

const Stack = createNativeStackNavigator<RouteParams>();

/** A stack navigator made of its part of the route table. */
export function createStack(
  firstRoute: RouteName,
  routes: StackRoutes,
  screenOptions?: NativeStackNavigationOptions,
): ComponentType<StackProps> {
  return function RouteStack({ initialRouteName = firstRoute }: StackProps) {
    const { background } = useThemeColors();
    const contentStyle = { backgroundColor: background };
    return (
      <Stack.Navigator
        initialRouteName={initialRouteName}
        screenOptions={{ headerShown: false, contentStyle, ...screenOptions }}
      >
        {(Object.entries(routes) as [RouteName, StackRoute][]).map(([name, route]) => {
          const { screen, options } = typeof route === 'object' ? route : { screen: route };
          const hasHeader = !!options?.header;
          return (
            <Stack.Screen
              key={name}
              name={name}
              component={screen}
              options={hasHeader ? { headerShown: true, ...options } : options}
            />
          );
        })}
      </Stack.Navigator>
    );
  };
}

/** For the navigators at the top of the app: in a fixed theme, or without one in the runner's. */
export function withTheme(Navigator: ComponentType<StackProps>, defaultTheme?: Themes): ComponentType<StackProps> {
  return function ThemedNavigator(props) {
    return (
      <ThemeProvider defaultTheme={defaultTheme}>
        <Navigator {...props} />
      </ThemeProvider>
    );
  };
}
