import { StyleSheet } from 'react-native';

import { SCREEN } from '../native/reactNative';
import { drawnViews } from './inspectViews';

const ROW_HEIGHT = 48;

const laidOut = new WeakSet<object>();

const points = (size: unknown) => (typeof size === 'number' ? size : undefined);

/** Tells each new view that asks for it a likely size, so that what waits for one (a chart, a sheet) is drawn too. */
export function layOutNewViews(): void {
  for (const view of drawnViews()) {
    if (!view.props.onLayout || laidOut.has(view)) continue;
    laidOut.add(view);
    const { width, height, flex, flexGrow, top, bottom } = StyleSheet.flatten(view.props.style) ?? {};
    const fills = flex || flexGrow || (top === 0 && bottom === 0) || view.type === 'RCTScrollView';
    const layout = {
      x: 0,
      y: 0,
      width: points(width) ?? SCREEN.width,
      height: points(height) ?? (fills ? SCREEN.height : ROW_HEIGHT),
    };
    view.props.onLayout({ nativeEvent: { layout }, persist() {} });
  }
}
