import { StyleSheet, View, type ViewProps } from 'react-native';

export const { styleFlexCenter } = StyleSheet.create({
  styleFlexCenter: { flex: 1, justifyContent: 'center', alignItems: 'center' },
});

/** Fills its parent and centres its content. */
export function Center({ style, ...viewProps }: ViewProps) {
  return <View {...viewProps} style={[styleFlexCenter, style]} />;
}
