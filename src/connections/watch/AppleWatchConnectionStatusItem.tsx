import type { ReactNode } from 'react';

import { ChecklistCard } from '@/running/connections/ChecklistCard';
import { Icon } from '@/ui/Icon';
import { COLORS_V2, SPACING, useThemeColors } from '@/ui/theme';

import { IconWithCircularBackground } from '../setup/IconWithCircularBackground';

interface AppleWatchConnectionStatusItemProps {
  status: boolean;
  title: string;
  enabledSubtitle: string;
  disabledSubtitle: string;
  trailing?: ReactNode;
}

/** One thing that the connection with the watch needs, and whether it is there. */
export function AppleWatchConnectionStatusItem({
  status,
  title,
  enabledSubtitle,
  disabledSubtitle,
  trailing,
}: AppleWatchConnectionStatusItemProps) {
  const { green, red } = useThemeColors();
  const icon = (
    <IconWithCircularBackground backgroundColor={status ? green : red}>
      <Icon name={status ? 'check' : 'close'} size={SPACING.s16} color={COLORS_V2.primary.white} />
    </IconWithCircularBackground>
  );
  return (
    <ChecklistCard icon={icon} title={title} subtitle={status ? enabledSubtitle : disabledSubtitle}>
      {trailing}
    </ChecklistCard>
  );
}
