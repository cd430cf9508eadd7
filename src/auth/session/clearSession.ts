import { advertising } from '@/platform/advertising';
import { appAnalytics } from '@/platform/appAnalytics';
import { crashReports } from '@/platform/crashReports';
import { identity } from '@/platform/identity';
import { clearPictureCache } from '@/platform/pictureCache';
import { supportChat } from '@/platform/supportChat';
import { guarded } from '@/services/guarded';
import { clearRunnersData } from '@/services/signOut';
import { setAttributionUser } from '@/services/tracking';

import type { SessionServices } from './types';

/** The next sign-in waits for it. */
const LIMIT_MS = 5000;

/** Nothing and nobody may take the next runner for this one. Never fails. */
export async function clearSession({ analytics }: SessionServices): Promise<void> {
  const clear = (what: string, step: () => unknown) =>
    guarded(`Sign-out: clearing ${what}`, LIMIT_MS, async () => step());
  await Promise.all([
    clear('the runner’s data', clearRunnersData),
    clear('pictures', clearPictureCache),
    clear('product analytics', analytics.reset),
    clear('crash reporting', () => crashReports.setUser(null)),
    clear('advertising', () => advertising.setUser(null)),
    clear('attribution', () => setAttributionUser(null)),
    clear('app analytics', () => appAnalytics.setUserId(null)),
    clear('the support chat', supportChat.logOut),
    clear('the tokens', identity.signOut),
  ]);
}
