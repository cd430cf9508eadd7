import { useNavigationState, useRoute } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { withScreenBoundary } from './ScreenBoundary';

export const tabLayout: typeof withScreenBoundary = (props) => <Tab>{withScreenBoundary(props)}</Tab>;

/** Phones detach the tabs that aren't open. A browser would paint them beneath the open one, at every moving frame. */
function Tab({ children }: { children: ReactNode }) {
  const { key } = useRoute();
  const isOpen = useNavigationState(({ routes, index }) => routes[index]?.key === key);
  return <View style={[styles.tab, !isOpen && styles.unpainted]}>{children}</View>;
}

// Unlike `display: none` it keeps the layout, so lists stay where they were and a tab opens at once.
const UNPAINTED: object = { visibility: 'hidden' };

const styles = StyleSheet.create({ tab: { flex: 1 }, unpainted: UNPAINTED });
