import { sharing } from '@/platform/sharing';
import { logger } from '@/services/logger';
import { moreScreen } from '@/text/table/moreScreen';
import { AppHeaderButton } from '@/ui/AppHeaderButton';
import { useThemeColors } from '@/ui/theme';

const invite = () =>
  sharing
    .shareLink({ url: moreScreen.shareLink, message: moreScreen.shareMessage })
    .catch((error: unknown) => logger.info('Error sharing app: ', error));

/** Invites a friend to the app. */
export function ShareAppButton() {
  const { chatBubbleBackground } = useThemeColors();
  return <AppHeaderButton type="present" backgroundColor={chatBubbleBackground} onPress={invite} />;
}
