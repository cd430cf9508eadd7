import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
  type NativeStackScreenProps,
} from '@react-navigation/native-stack';
import { type ComponentProps, type ComponentType, useEffect } from 'react';

import type { AnyStack, NameIn, Opened, RouteName, RouteParams } from '@/services/routes';
import { type Themes, useThemeColors } from '@/ui/theme';
import { ThemeProvider } from '@/ui/theme/ThemeProvider';

import { preloadScreens } from './lazyScreen';
import { placeScreen, ScreenFrame } from './modalScreens';
import { withHeaderBoundary, withScreenBoundary } from './ScreenBoundary';
import { stackLayout } from './stackLayout';

type ScreenOptions<Name extends RouteName> =
  NativeStackNavigationOptions | ((props: NativeStackScreenProps<RouteParams, Name>) => NativeStackNavigationOptions);

type Screen<Name extends RouteName> = [Opened<Name>] extends [AnyStack]
  ? ComponentType<StackProps<NameIn<Opened<Name>>>>
  : ComponentType<NativeStackScreenProps<RouteParams, Name>> | ComponentType;

/** Which screen each name opens in a stack. A screen without a `header` among its options draws its own. */
export type StackRoutes<Names extends RouteName> = {
  [Name in Names]: Screen<Name> | { screen: Screen<Name>; options: ScreenOptions<Name> };
};

/** The same for the code that registers them, where each name's own type no longer matters. */
type StackRoute = ComponentType | { screen: ComponentType; options: ScreenOptions<RouteName> };

interface StackProps<Names extends RouteName> {
  initialRouteName?: Names;
}

const Stack = createNativeStackNavigator<RouteParams>();

function withGuardedHeader(options: NativeStackNavigationOptions = {}): NativeStackNavigationOptions {
  return options.header ? { headerShown: true, ...options, header: withHeaderBoundary(options.header) } : options;
}

const screenLayout = (screen: ComponentProps<typeof ScreenFrame>) =>
  withScreenBoundary({ ...screen, children: <ScreenFrame {...screen} /> });

/** A stack navigator made of its part of the route table. A screen or header that throws fails alone. */
export function createStack<Screens extends AnyStack>(
  firstRoute: Screens['first'],
  routes: StackRoutes<NameIn<Screens>>,
  screenOptions?: NativeStackNavigationOptions,
): ComponentType<StackProps<NameIn<Screens>>> {
  const entries = (Object.entries(routes) as [string, StackRoute][]).map(([name, route]) => ({
    name,
    ...(typeof route === 'object' ? route : { screen: route, options: undefined }),
  }));
  // Its first screen gets ready with its table, the others once the stack is there to lead to them.
  preloadScreens(entries.filter(({ name }) => name === firstRoute).map(({ screen }) => screen));

  return function RouteStack({ initialRouteName = firstRoute }: StackProps<RouteName>) {
    const { background } = useThemeColors();
    const contentStyle = { backgroundColor: background };
    useEffect(() => preloadScreens(entries.map(({ screen }) => screen)), []);
    return (
      <Stack.Navigator
        initialRouteName={initialRouteName}
        screenOptions={{
          headerShown: false,
          contentStyle,
          // From iOS 26 on a swipe anywhere would go back, also one that is meant for a slider, for pages or for a map.
          fullScreenGestureEnabled: false,
          ...withGuardedHeader(screenOptions),
        }}
        layout={stackLayout}
        screenLayout={screenLayout}
      >
        {entries.map(({ name, screen, options }) => (
          <Stack.Screen
            key={name}
            name={name as RouteName}
            component={screen}
            options={(props) => {
              const own = withGuardedHeader(typeof options === 'function' ? options(props) : options);
              return placeScreen({ presentation: screenOptions?.presentation, ...own }, props);
            }}
          />
        ))}
      </Stack.Navigator>
    );
  };
}

/** For the navigators at the top of the app: in a fixed theme, or without one in the runner's. */
export function withTheme<P extends object>(Navigator: ComponentType<P>, defaultTheme?: Themes): ComponentType<P> {
  return function ThemedNavigator(props) {
    return (
      <ThemeProvider defaultTheme={defaultTheme}>
        <Navigator {...props} />
      </ThemeProvider>
    );
  };
}
