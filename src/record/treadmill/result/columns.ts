import { StyleSheet } from 'react-native';

/** Shared by the laps table's header and its rows. */
export const columns = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  lap: { width: '10%' },
  distance: { width: '30%' },
  time: { width: '24%' },
  speed: { flex: 1 },
});
