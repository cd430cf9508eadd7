import { StyleSheet } from 'react-native';

import { useIsConnected } from '@/services/useIsConnected';
import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { COLORS_V2, SPACING } from '@/ui/theme';

/** Says that a request failed, and whether the connection is to blame. The error's own words are not for runners. */
export function ErrorMessage({ error }: { error?: unknown }) {
  const isConnected = useIsConnected();
  if (!error) return null;
  return (
    <AppText type="bodyXs" role="alert" color={COLORS_V2.secondary.red} style={styles.line}>
      {isConnected ? strings.common.error : strings.common.networkError}
    </AppText>
  );
}

const styles = StyleSheet.create({ line: { marginBottom: SPACING.s12 } });
