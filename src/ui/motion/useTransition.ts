import { useReducedMotion } from './useReducedMotion';

/** For a style of an animated view: changes of the property take time, unless the phone's owner wants less movement. */
export function useTransition(
  transitionProperty: 'transform' | 'backgroundColor' | 'height',
  transitionDuration: number,
) {
  return useReducedMotion() ? null : { transitionProperty, transitionDuration };
}
