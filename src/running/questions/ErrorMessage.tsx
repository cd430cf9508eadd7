import { StyleSheet } from 'react-native';

import { useIsConnected } from '@/services/useIsConnected';
import { strings } from '@/text';
import { AlertText } from '@/ui/AlertText';
import { COLORS_V2, SPACING } from '@/ui/theme';

/** Says that a request failed, and whether the connection is to blame. The error's own words are not for runners. */
export function ErrorMessage({ error }: { error?: unknown }) {
  const isConnected = useIsConnected();
  if (!error) return null;
  return (
    <AlertText type="bodyXs" color={COLORS_V2.secondary.red} style={styles.line}>
      {isConnected ? strings.common.error : strings.common.networkError}
    </AlertText>
  );
}

const styles = StyleSheet.create({ line: { marginBottom: SPACING.s12 } });
