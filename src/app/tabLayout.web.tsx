import { useNavigationState, useRoute } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { withScreenBoundary } from './ScreenBoundary';

export const tabLayout: typeof withScreenBoundary = (props) => <Tab>{withScreenBoundary(props)}</Tab>;

/** Phones detach the tabs that aren't open. A browser would paint them beneath the open one, at every moving frame. */
function Tab({ children }: { children: ReactNode }) {
  const { key } = useRoute();
  const isOpen = useNavigationState(({ routes, index }) => routes[index]?.key === key);
  const [wasOpen, setWasOpen] = useState(isOpen);
  if (isOpen && !wasOpen) setWasOpen(true);
  return <View style={[styles.tab, !isOpen && (wasOpen ? styles.resting : styles.waiting)]}>{children}</View>;
}

// Unlike `display: none` both keep the layout, so lists stay where they were and a tab opens at once.
const RESTING: object = { contentVisibility: 'hidden' };
/** Still lays out what loads behind the first tab. To show it again, each element is styled anew. */
const WAITING: object = { visibility: 'hidden' };

const styles = StyleSheet.create({
  tab: { flex: 1 },
  resting: RESTING,
  waiting: WAITING,
});
