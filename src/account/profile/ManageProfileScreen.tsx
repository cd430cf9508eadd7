import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';

import { useGetEditProfileInfoQuery, useUpdateProfilePictureMutation } from '@/api';
import { useOnReturn } from '@/services/hooks/useOnReturn';
import { logger } from '@/services/logger';
import { navigateTo } from '@/services/navigation';
import {
  ROUTE_ACCOUNT_EDIT_EMAIL,
  ROUTE_ACCOUNT_EDIT_NAME,
  type ROUTE_ACCOUNT_MANAGE_PROFILE,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';
import { AccountInfoCard } from '@/ui/AccountInfoCard';
import { Cell } from '@/ui/Cell';
import { LoadedContent } from '@/ui/LoadedContent';
import { ProfileIcon } from '@/ui/ProfileIcon';
import { SettingsPage } from '@/ui/SettingsPage';
import { SPACING } from '@/ui/theme';
import { showPhotoError } from '@/ui/usePhotoChoice';

import { ImageUploadModal } from './ImageUploadModal';
import { ManageProfileSkeleton } from './ManageProfileSkeleton';
import { useRefreshAuthor } from './useRefreshAuthor';

/** The runner's picture, name and address, each with the way to change it. */
export function ManageProfileScreen({
  navigation,
}: NativeStackScreenProps<RouteParams, typeof ROUTE_ACCOUNT_MANAGE_PROFILE>) {
  const { data, loading, refetch } = useGetEditProfileInfoQuery({
    fetchPolicy: 'cache-and-network',
    notifyOnNetworkStatusChange: true,
  });
  const [updatePicture, { loading: isUploading }] = useUpdateProfilePictureMutation();
  const refreshAuthor = useRefreshAuthor();
  const [isChoosing, setIsChoosing] = useState(false);
  const refresh = () => refetch().catch((error: unknown) => logger.info('The profile was not refreshed', error));
  useOnReturn(refresh);

  function upload(image: string, mime: string) {
    setIsChoosing(false);
    if (!image) return showPhotoError();
    updatePicture({ variables: { input: { image, mime } } }).then(
      ({ data: answer }) => (answer?.updateProfilePicture ? refreshAuthor() : showPhotoError()),
      (error: unknown) => {
        logger.warn('The profile picture was not uploaded', error);
        showPhotoError();
      },
    );
  }

  return (
    <LoadedContent
      data={data?.userProfile}
      loading={loading}
      onPressRefresh={refresh}
      placeholder={
        <SettingsPage>
          <ManageProfileSkeleton />
        </SettingsPage>
      }
    >
      {({ name, email, picture }) => (
        <SettingsPage>
          <ProfileIcon
            size="large"
            editImage
            profileUri={picture}
            loading={isUploading}
            onPress={isUploading ? undefined : () => setIsChoosing(true)}
            style={{ alignSelf: 'center', marginTop: SPACING.s8 }}
          />
          <Cell labelTop={strings.manageProfile.name}>
            <AccountInfoCard
              title={name ?? ''}
              onPress={() => navigateTo(navigation, ROUTE_ACCOUNT_EDIT_NAME, { name: name ?? undefined })}
              trackingEvent={{ name: 'Edit Name Pressed' }}
            />
          </Cell>
          <Cell labelTop={strings.manageProfile.email}>
            <AccountInfoCard
              title={email ?? ''}
              onPress={() => navigateTo(navigation, ROUTE_ACCOUNT_EDIT_EMAIL, { email: email ?? undefined })}
              trackingEvent={{ name: 'Edit Email Pressed' }}
            />
          </Cell>
          <ImageUploadModal isOpen={isChoosing} onClose={() => setIsChoosing(false)} handleImageUpload={upload} />
        </SettingsPage>
      )}
    </LoadedContent>
  );
}
