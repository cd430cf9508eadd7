import { globSync } from 'node:fs';
import { basename } from 'node:path';

import { screen } from '@testing-library/react-native/pure';
import { Platform, processColor, StyleSheet } from 'react-native';
import type { TestInstance } from 'test-renderer';

import { complain } from './complaints';

const KNOWN_STYLES: object = require('react-native/Libraries/Components/View/ReactNativeStyleAttributes').default;

const CORE_VIEWS = ['View', 'Text', 'TextInput', 'Image', 'RCTScrollView'];
const BROWSER_PROPS =
  /^(className|data(Set|-.*)|draggable|href(Attrs)?|inert|on(Mouse.*|Drag.*|Drop|DoubleClick|Wheel|ContextMenu|Input|Paste))$/;

const FONTS = ['System', ...globSync('assets/fonts/*.ttf').map((file) => basename(file, '.ttf'))];

/** The texts that phones understand, for the styles of which browsers understand more. */
const PHONE_VALUES: [style: RegExp, values: RegExp][] = [
  [
    /^(margin|padding|inset|top|left|right|bottom|start|end|flexBasis)|(width|height|gap|radius)$/i,
    /^(auto|-?[\d.]+%)$/,
  ],
  [/^(flex|flexGrow|flexShrink|fontSize|letterSpacing|zIndex)$/, /^$/],
  [/^(align(Content|Items|Self)|justifyContent)$/, /^(auto|baseline|center|stretch|(flex|space)-\w+)$/],
  [/^cursor$/, /^(auto|pointer)$/],
  [/^display$/, /^(none|flex|contents)$/],
  [/^fontFamily$/, new RegExp(`^(${FONTS.join('|')})$`)],
  [/^overflow$/, /^(visible|hidden|scroll)$/],
  [/^position$/, /^(absolute|relative|static)$/],
];

function isWrongStyle(name: string, value: unknown, isCoreView: boolean): boolean {
  if (value == null) return false;
  // A library's view may have styles of its own.
  if (!(name in KNOWN_STYLES)) return isCoreView;
  if (/color$/i.test(name)) return processColor(value as string) == null;
  return typeof value === 'string' && PHONE_VALUES.some(([style, values]) => style.test(name) && !values.test(value));
}

const scrolls = ({ type, props }: TestInstance) => type === 'RCTScrollView' && props.scrollEnabled !== false;

/** On Android the outer of two views that scroll the same way takes the finger, unless the inner one lays claim to it. */
function losesFinger(view: TestInstance): boolean {
  if (Platform.OS === 'ios' || !scrolls(view) || view.props.nestedScrollEnabled || view.props.refreshControl)
    return false;
  let outer = view.parent;
  while (outer && outer.type !== 'Modal' && !(scrolls(outer) && !outer.props.horizontal === !view.props.horizontal)) {
    outer = outer.parent;
  }
  return outer?.type === 'RCTScrollView';
}

export function drawnViews() {
  try {
    return screen.container.queryAll(() => true);
  } catch {
    // The test has drawn nothing.
    return [];
  }
}

/** Complains of what a phone would refuse or silently ignore in the views that are drawn now. */
export function inspectViews(): void {
  for (const instance of drawnViews()) {
    const { type, props } = instance;
    const view = `<${type}${props.testID ? ` testID="${props.testID}"` : ''}>`;
    if (/^[a-z]/.test(type)) complain(`${view} exists in browsers only`);
    const isCoreView = CORE_VIEWS.includes(type);
    if (losesFinger(instance)) complain(`${view} scrolls within another view that scrolls the same way`);
    // Browsers take the number for the least.
    if (type === 'TextInput' && props.multiline && props.numberOfLines)
      complain(`${view} hides what its last line can't hold`);
    for (const [name, value] of Object.entries(props)) {
      if (isCoreView && value != null && BROWSER_PROPS.test(name)) complain(`${view} has the browser's prop ${name}`);
    }
    const style = StyleSheet.flatten(props.style) ?? {};
    if ('textShadowRadius' in style && !('textShadowOffset' in style)) {
      complain(`${view} has a text shadow without textShadowOffset, which iOS doesn't draw`);
    }
    for (const [name, value] of Object.entries(style)) {
      if (isWrongStyle(name, value, isCoreView)) complain(`${view} has the style ${name}: ${JSON.stringify(value)}`);
    }
  }
}
