import { useGetCommunitySettingsQuery, useUpdateCommunitySettingsMutation } from '@/api';
import { strings } from '@/text';
import { Cell } from '@/ui/Cell';
import { SettingsPage } from '@/ui/SettingsPage';
import { ToggleSwitchCard } from '@/ui/ToggleSwitchCard';

import { saveSetting } from './saveSetting';

/** What the community's feeds leave out. They read the same cached setting. */
export function CommunitySettingsScreen() {
  const profile = useGetCommunitySettingsQuery({ fetchPolicy: 'cache-and-network' }).data?.userProfile;
  const [update] = useUpdateCommunitySettingsMutation();
  const { title, body } = strings.communitySettings.hideShareYourRun;

  function change(hideShareYourRun: boolean) {
    if (!profile) return;
    const community = {
      __typename: 'UserCommunity' as const,
      settings: { __typename: 'CommunitySettings' as const, hideShareYourRun },
    };
    const request = update({
      variables: { input: { hideShareYourRun } },
      optimisticResponse: { updateCommunitySettings: { __typename: 'User', id: profile.id, community } },
    });
    void saveSetting('The community setting', request);
  }

  return (
    <SettingsPage>
      <Cell>
        <ToggleSwitchCard
          title={title}
          infoText={body}
          isChecked={!!profile?.community?.settings?.hideShareYourRun}
          isDisabled={!profile}
          onToggle={change}
        />
      </Cell>
    </SettingsPage>
  );
}
