import type { ViewProps } from 'react-native';

interface Action {
  label: string;
  run: () => void;
}

/**
 * For a view whose texts a screen reader takes as one. iOS reaches no button within such a view, so what the buttons do is
 * among the view's own actions.
 */
export const readAsOne = (...actions: Action[]): ViewProps => ({
  accessible: true,
  accessibilityActions: actions.map(({ label }) => ({ name: label, label })),
  onAccessibilityAction: ({ nativeEvent }) => actions.find(({ label }) => label === nativeEvent.actionName)?.run(),
});

/** For such a button: iOS would read its name out between the texts. */
export const BUTTON_WITHIN = { accessibilityElementsHidden: true };
