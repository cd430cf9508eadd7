import type * as names from './names';

export type RouteName = (typeof names)[keyof typeof names];

/** What a stack takes: the screen to show in it, with that screen's own parameters. */
export type NestedScreen = { [K in RouteName]: { screen: K; params?: RouteParams[K] } }[RouteName] | undefined;

/** Parameters of the screens that take some; every screen that a link can open takes texts. */
interface KnownParams {
  SignInEmail: { email?: string } | undefined;
  ResetPassword: { code?: string; email?: string } | undefined;
}

/** Every route's parameters. One flat list: names are unique over all navigators. */
export type RouteParams = KnownParams & { [K in Exclude<RouteName, keyof KnownParams>]: object | undefined };

declare global {
  // eslint-disable-next-line @typescript-eslint/no-namespace
  namespace ReactNavigation {
    // eslint-disable-next-line @typescript-eslint/no-empty-object-type
    interface RootParamList extends RouteParams {}
  }
}
