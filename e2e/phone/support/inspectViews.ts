import { globSync } from 'node:fs';
import { basename } from 'node:path';

import { screen } from '@testing-library/react-native/pure';
import { processColor, StyleSheet } from 'react-native';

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
  for (const { type, props } of drawnViews()) {
    const view = `<${type}${props.testID ? ` testID="${props.testID}"` : ''}>`;
    if (/^[a-z]/.test(type)) complain(`${view} exists in browsers only`);
    const isCoreView = CORE_VIEWS.includes(type);
    for (const [name, value] of Object.entries(props)) {
      if (isCoreView && value != null && BROWSER_PROPS.test(name)) complain(`${view} has the browser's prop ${name}`);
    }
    for (const [name, value] of Object.entries(StyleSheet.flatten(props.style) ?? {})) {
      if (isWrongStyle(name, value, isCoreView)) complain(`${view} has the style ${name}: ${JSON.stringify(value)}`);
    }
  }
}
