import { useState } from 'react';

import { supportChat } from '@/platform/supportChat';
import { spoken } from '@/text/spoken';
import { AppAlertModalV2, AppAlertType } from '@/ui/AppAlertModalV2';
import { AppIconButton } from '@/ui/AppIconButton';
import { Icon } from '@/ui/Icon';
import { SPACING, useThemeColors } from '@/ui/theme';

interface AppHeaderInfoButtonProps {
  /** Shown in an alert. */
  infoText?: string;
  /** A help-centre article, opened instead of the alert. */
  intercomArticleId?: string;
  /** Runs instead of both. */
  onPressIcon?: () => void;
  iconSize?: number;
  color?: string;
  isInfoIcon?: boolean;
}

/** Explains the title or value beside it. */
export function AppHeaderInfoButton({
  infoText,
  intercomArticleId,
  onPressIcon,
  iconSize = SPACING.s24,
  color,
  isInfoIcon,
}: AppHeaderInfoButtonProps) {
  const { codBlack } = useThemeColors();
  /** Unset until the first press: most are never asked. */
  const [isOpen, setIsOpen] = useState<boolean>();

  const explain = () => {
    if (onPressIcon) onPressIcon();
    else if (intercomArticleId) void supportChat.openArticle(intercomArticleId);
    else setIsOpen(!isOpen);
  };

  return (
    <>
      <AppIconButton
        type="transparent"
        size="small"
        accessibilityLabel={spoken.info}
        icon={<Icon name={isInfoIcon ? 'info' : 'help'} color={color ?? codBlack} />}
        iconSize={iconSize}
        hitSlop={Math.max(0, SPACING.s24 - iconSize)}
        onPress={explain}
        trackingEvent={{ name: 'Header Info Button Pressed' }}
      />
      {isOpen !== undefined && (
        <AppAlertModalV2
          isOpen={isOpen}
          onClose={() => setIsOpen(false)}
          type={AppAlertType.INFO}
          showIcon
          message={infoText}
        />
      )}
    </>
  );
}
