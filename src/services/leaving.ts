import type { NavigationState, PartialState } from '@react-navigation/native';

/** The screen that a link means, in its navigators. */
export interface LinkTarget {
  screen?: string;
  params?: LinkTarget;
}

export type OpenScreens = NavigationState | PartialState<NavigationState>;

/** Asks for the screens that a link would close. It comes with the first of those that have something to lose. */
export const leaving: { ask?: (open: OpenScreens | undefined, target: LinkTarget, go: () => void) => void } = {};
