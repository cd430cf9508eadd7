import { screen } from '@testing-library/react-native/pure';
import { Platform } from 'react-native';
import type { TestInstance } from 'test-renderer';

const isText = ({ type }: TestInstance) => type === 'Text';

const isHidden = ({ props }: TestInstance) =>
  props['aria-hidden'] ||
  (Platform.OS === 'ios'
    ? props.accessibilityElementsHidden
    : props.importantForAccessibility === 'no-hide-descendants');

const isStop = (view: TestInstance) => (isText(view) ? view.props.accessible !== false : view.props.accessible);

/** Android leaves a button within a group to itself; iOS reads its name out among the rest. */
const isOnItsOwn = (view: TestInstance) => Platform.OS === 'android' && !isText(view) && view.props.accessible;

function wordsOf(view: TestInstance | string): string {
  if (typeof view === 'string') return view;
  const words = view.children.filter((child) => typeof child === 'string' || !(isHidden(child) || isOnItsOwn(child)));
  return (
    view.props['aria-label'] ??
    view.props.accessibilityLabel ??
    words
      .map(wordsOf)
      .filter(Boolean)
      .join(isText(view) ? '' : ', ')
  );
}

/** What a phone's screen reader says at each of its stops, from the first to the last. */
export function readerStops(view: TestInstance = screen.container): string[] {
  return view.children.flatMap((child) => {
    if (typeof child === 'string' || isHidden(child)) return [];
    return isStop(child) ? wordsOf(child) : readerStops(child);
  });
}
