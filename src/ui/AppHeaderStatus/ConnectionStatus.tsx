import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { clock } from '@/platform/clock';
import { useIsConnected } from '@/services/useIsConnected';
import { strings } from '@/text';
import { AppText, FONT_WEIGHTS } from '@/ui/AppText';
import type { StatusProps } from '@/ui/headerFeed';
import { Icon } from '@/ui/Icon';
import { COLORS_V2, SPACING } from '@/ui/theme';

/** Short gaps, as in a tunnel, aren't worth a word. */
const PATIENCE_MS = 15_000;

export function ConnectionStatus({ showTitle }: Pick<StatusProps, 'showTitle'>) {
  const isConnected = useIsConnected();
  return isConnected ? null : <OfflineBadge showTitle={showTitle} />;
}

function OfflineBadge({ showTitle }: Pick<StatusProps, 'showTitle'>) {
  const [isShown, setIsShown] = useState(false);
  useEffect(() => {
    const timer = clock.setTimeout(() => setIsShown(true), PATIENCE_MS);
    return () => clock.clearTimeout(timer);
  }, []);
  if (!isShown) return null;
  const color = COLORS_V2.secondary.red;
  return (
    <View
      accessible
      role="img"
      aria-label={strings.connectionStatus.offline}
      style={{ flexDirection: 'row', alignItems: 'center', gap: SPACING.s6 }}
    >
      {showTitle && (
        <AppText type="labelXs" color={color} style={{ fontWeight: FONT_WEIGHTS.bold }}>
          {strings.connectionStatus.offline}
        </AppText>
      )}
      <Icon name="offline" color={color} />
    </View>
  );
}
