import { screen } from '@testing-library/react-native/pure';
import { processColor, StyleSheet } from 'react-native';

import { complain } from './complaints';

const KNOWN_STYLES: object = require('react-native/Libraries/Components/View/ReactNativeStyleAttributes').default;

const CORE_VIEWS = ['View', 'Text', 'TextInput', 'Image', 'RCTScrollView'];
const BROWSER_PROPS = /^(className|dataSet|href|hrefAttrs|onMouse.*|onWheel|onContextMenu)$/;
const BROWSER_VALUES = /^(fixed|sticky|grid|block|inline.*|(fit|max|min)-content|calc\(.*|-?[\d.]+(px|r?em|d?v[hw]))$/;
/** Taken off by the animation library before a view sees them. */
const ANIMATED = /^(animation|transition)[A-Z]/;

function isWrongStyle(name: string, value: unknown): boolean {
  if (value == null || ANIMATED.test(name)) return false;
  if (!(name in KNOWN_STYLES)) return true;
  if (/color$/i.test(name)) return processColor(value as string) == null;
  return typeof value === 'string' && BROWSER_VALUES.test(value);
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
    if (!CORE_VIEWS.includes(type)) continue;
    for (const [name, value] of Object.entries(props)) {
      if (value != null && BROWSER_PROPS.test(name)) complain(`${view} has the browser's prop ${name}`);
    }
    for (const [name, value] of Object.entries(StyleSheet.flatten(props.style) ?? {})) {
      if (isWrongStyle(name, value)) complain(`${view} has the style ${name}: ${JSON.stringify(value)}`);
    }
  }
}
