import * as route from '../routes';
import { navigateTo, navigateToTarget } from '.';

type Navigation = Parameters<typeof navigateTo>[0];

// The type check judges this file: it fails when one of the marked mistakes compiles.
const dispatch = jest.fn();
const navigation = { dispatch, getState: () => undefined, getParent: () => undefined } as unknown as Navigation;

const either = <A extends route.RouteName, B extends route.RouteName>(a: A, _b: B): A | B => a;

beforeEach(() => jest.spyOn(console, 'error').mockImplementation());

it('takes exactly the parameters of a screen', () => {
  navigateTo(navigation, route.ROUTE_TRAIN_WEEK_DETAIL);
  navigateTo(navigation, route.ROUTE_TRAIN_WEEK_EDIT, { weekIndex: 1 }, { merge: true });
  navigateTo(navigation, either(route.ROUTE_TRAIN_DAY_DETAIL, route.ROUTE_INSTANT_WORKOUT_DETAIL), { dayId: 'a' });
  navigateToTarget(navigation, { route: route.ROUTE_TRAIN_WEEK_EDIT, params: { weekIndex: 1 } });

  // @ts-expect-error -- no parameters
  navigateTo(navigation, route.ROUTE_TRAIN_WEEK_EDIT);
  // @ts-expect-error -- no week
  navigateTo(navigation, route.ROUTE_TRAIN_WEEK_EDIT, {});
  // @ts-expect-error -- takes none
  navigateTo(navigation, route.ROUTE_SIGN_UP, { email: 'a' });
  // @ts-expect-error -- is no stack
  navigateTo(navigation, route.ROUTE_TRAIN_WEEK_DETAIL, { screen: route.ROUTE_TRAIN_PLAN_OVERVIEW });
  // @ts-expect-error -- one of the two needs a week
  navigateTo(navigation, either(route.ROUTE_TRAIN_WEEK_DETAIL, route.ROUTE_TRAIN_WEEK_EDIT));
  // @ts-expect-error -- no parameters
  navigateToTarget(navigation, { route: route.ROUTE_TRAIN_WEEK_EDIT });
  // @ts-expect-error -- any text is no key of a record
  navigateTo(navigation, route.ROUTE_ACTIVITY_MAP, { coordinatesKey: 'a' });
});

it('takes only the screens that a stack holds', () => {
  navigateTo(navigation, route.ROUTE_ACCOUNT_STACK);
  navigateTo(navigation, route.ROUTE_WORKOUT_STACK, { screen: route.ROUTE_TRAIN_DAY_DETAIL, params: { dayId: 'a' } });

  // @ts-expect-error -- another stack's screen
  navigateTo(navigation, route.ROUTE_ACCOUNT_STACK, { screen: route.ROUTE_TODAY_HOME });
  // @ts-expect-error -- no day
  navigateTo(navigation, route.ROUTE_WORKOUT_STACK, { screen: route.ROUTE_TRAIN_DAY_DETAIL });
  // @ts-expect-error -- its first screen needs a day
  navigateTo(navigation, route.ROUTE_WORKOUT_STACK);
  // @ts-expect-error -- the screen's parameters, given to the stack
  navigateTo(navigation, route.ROUTE_WORKOUT_STACK, { dayId: 'a' });
});

it('does so at any depth', () => {
  const toWeek = { screen: route.ROUTE_TRAIN_WEEK_EDIT, params: { weekIndex: 3 } } as const;
  const toNoWeek = { screen: route.ROUTE_TRAIN_WEEK_EDIT, params: { weekIndex: 'last' } } as const;
  const inTab = <Tab extends route.RouteName, Params>(screen: Tab, params: Params) =>
    ({ screen: route.ROUTE_SECURE_ROOT, params: { screen, params } }) as const;

  // @ts-expect-error -- another tab's screen
  navigateTo(navigation, route.ROUTE_STACK_ROOT, inTab(route.ROUTE_SUPPORT_TAB, toWeek));
  // @ts-expect-error -- a week is a number
  navigateTo(navigation, route.ROUTE_STACK_ROOT, inTab(route.ROUTE_TRAIN_TAB, toNoWeek));

  navigateTo(navigation, route.ROUTE_STACK_ROOT, inTab(route.ROUTE_TODAY_TAB, toWeek));
  expect(dispatch.mock.lastCall[0].payload.params).toMatchObject(inTab(route.ROUTE_TODAY_TAB, toWeek));
});
