import { navigateTo } from '@/services/navigation';
import { ROUTE_CONNECTED_APPS_SETUP_APPLE_PERMISSIONS } from '@/services/routes';
import { strings } from '@/text';
import { APPLE_WATCH_INTERCOM_ARTICLE_ID } from '@/text/constants/articles';
import type { ScreenNavigation } from '@/ui/AppBackButton/goBackOrHome';

import { ServicePage } from '../setup/ServicePage';

const { apple: texts, letsGoBtn } = strings.connectedAppsSetup;

interface AppleSyncModalProps {
  navigation: ScreenNavigation;
  /** The watch has just been paired. */
  success: boolean;
  dismissScreen: () => void;
}

export const AppleSyncModal = ({ navigation, success, dismissScreen }: AppleSyncModalProps) => (
  <ServicePage
    picture={success ? 'WATCH_ULTRA_SYCNED' : 'WATCH_ULTRA'}
    title={success ? texts.successTitle : texts.title}
    bullets={texts.bullets}
    learnMore={{ article: APPLE_WATCH_INTERCOM_ARTICLE_ID, event: 'Apple Learn More Pressed' }}
    action={
      success
        ? { label: letsGoBtn, event: 'Apple Sync Success Pressed', onPress: dismissScreen }
        : {
            label: texts.syncBtn,
            event: 'Apple Sync Pressed',
            onPress: () => navigateTo(navigation, ROUTE_CONNECTED_APPS_SETUP_APPLE_PERMISSIONS),
          }
    }
  />
);
