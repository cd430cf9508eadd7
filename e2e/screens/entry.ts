import type { Fault } from '../../server/dev/faults.ts';
import type { WorldWishes } from '../../server/dev/newWorld.ts';
import type { RunnerName } from '../../server/sample/runners/index.ts';
import type { AuthState } from '../../src/services/authRef.ts';
import type { FeatureFlag } from '../../src/services/flags/keys.ts';
import type { RecordKey, RouteName, RouteParams } from '../../src/services/routes/index.ts';
import type { BooleanKey, ObjectKey, TextForms } from '../../src/services/store/forms.ts';

/** Something on the screen: by its test id, by its text, or a button by its name. A string is the whole text. */
export type Target = { testID: string } | { text: string | RegExp } | { button: string | RegExp };

/** Where several things fit a target, the first is meant. */
export type Step =
  | { press: Target }
  | { hold: Target }
  | { runMetres: number }
  | { treadmill: 'safetyKey' | 'loseLink' }
  | { type: string; into: Target }
  | { waitFor: Target };

/** For parameters that only the world knows. */
export interface ParamsHelp {
  /** Sends a query or a mutation as the entry's runner, and answers its data. */
  ask<Data>(query: string, variables?: object): Promise<Data>;
  /** Stands for `keepRecord`, which only the running app can call. */
  keep<T>(record: T): RecordKey<T>;
  /** The world's time. */
  now: number;
}

type Params<Value> = Value | ((help: ParamsHelp) => Value | Promise<Value>);

interface Situation {
  /** The ready-made runner who is signed in, or one of `world.accounts`; nobody when missing. */
  as?: RunnerName | (string & {});
  world?: WorldWishes;
  /** For failed and loading states: how the backend spoils its answers. */
  faults?: Fault[];
  /** Gates that differ from those of a local build. */
  flags?: Partial<Record<FeatureFlag, boolean>>;
  /** Put into the device store before the screen opens. */
  stored?: Partial<Record<ObjectKey, object> & Record<BooleanKey, boolean> & TextForms>;
  /** For what only one of the systems has. */
  platform?: 'ios' | 'android';
  /** For the stacks that neither the signed-in nor the signed-out app starts with. */
  authState?: AuthState;
  /** The tabs and stacks that lead to the route, from the outside in. */
  stacks?: RouteName[];
  /** What the runner does there, to reach a state that no parameter leads to. */
  steps?: Step[];
  /**
   * The route that the steps end on, where it is another: one whose parameters only the app can make, or a modal screen,
   * which needs another beneath it in its stack.
   */
  leadsTo?: RouteName;
  /** Is there once the screen has all that it waits for. */
  shows: Target;
}

/** One screen in one state. */
export interface ScreenEntry extends Situation {
  route: RouteName;
  params?: Params<object | undefined>;
}

type ParamsOf<Name extends RouteName> = undefined extends RouteParams[Name]
  ? { params?: Params<RouteParams[Name]> }
  : { params: Params<RouteParams[Name]> };

/** An entry whose parameters are checked against its route. */
export const screen = <Name extends RouteName>(route: Name, entry: Situation & ParamsOf<Name>): ScreenEntry => ({
  route,
  ...entry,
});
