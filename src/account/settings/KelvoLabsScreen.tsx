import { View } from 'react-native';

import { useGetActiveBetaFeaturesQuery, useUpdateActiveBetaFeaturesMutation } from '@/api';
import { supportChat } from '@/platform/supportChat';
import { useFeatureFlags } from '@/services/flags';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppText } from '@/ui/AppText';
import { Cell } from '@/ui/Cell';
import { Icon } from '@/ui/Icon';
import { SettingsPage } from '@/ui/SettingsPage';
import { SPACING } from '@/ui/theme';
import { ToggleSwitchCard } from '@/ui/ToggleSwitchCard';

import { saveSetting } from './saveSetting';

/** Opts the runner into features that are still being tried. The experiment service decides which those are. */
export function KelvoLabsScreen() {
  const profile = useGetActiveBetaFeaturesQuery().data?.userProfile;
  const [update] = useUpdateActiveBetaFeaturesMutation();
  const { updateFeatureFlagUser } = useFeatureFlags();
  const { subtitle, cellLabel, cellInfo } = strings.kelvoLabs;

  async function change(enabled: boolean) {
    if (!profile) return;
    const { id } = profile;
    const request = update({
      variables: { input: { enabled } },
      optimisticResponse: { updateActiveBetaFeatures: { __typename: 'User', id, isKelvoLabsUser: enabled } },
    });
    if (!(await saveSetting('The choice of experimental features', request))) return;
    await updateFeatureFlagUser({ userID: id, custom: { kelvoLabsUser: enabled } }).catch((error: unknown) =>
      // The next start of the app tells it again.
      logger.warn('The experiment service was not told of the choice', error),
    );
  }

  return (
    <SettingsPage>
      <AppText type="bodySm">{subtitle}</AppText>
      <View>
        <Cell position="top" labelTop={cellLabel}>
          <ToggleSwitchCard
            title={cellInfo}
            isChecked={!!profile?.isKelvoLabsUser}
            isDisabled={!profile}
            onToggle={change}
          />
        </Cell>
        <Cell position="bottom">
          <AppButton
            type="text"
            size="small"
            iconLeft={<Icon name="comment" size={SPACING.s16} />}
            containerStyle={{ alignSelf: 'flex-end', marginRight: SPACING.s16 }}
            onPress={() => void supportChat.openComposer(strings.supportScreen.reportKelvoLabs)}
            trackingEvent={{ name: 'Report Pressed' }}
          >
            {strings.supportScreen.reportProblemTitle}
          </AppButton>
        </Cell>
      </View>
    </SettingsPage>
  );
}
