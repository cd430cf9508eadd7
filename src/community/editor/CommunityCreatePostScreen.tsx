import type { NativeStackScreenProps } from '@react-navigation/native-stack';

import type { ROUTE_COMMUNITY_CREATE_POST, RouteParams } from '@/services/routes';
import { AppScreen } from '@/ui/AppScreen';
import { useThemeColors } from '@/ui/theme';

import { PostInput } from './PostInput';

/** Turns the captured card of a run into a post. */
export function CommunityCreatePostScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_COMMUNITY_CREATE_POST>) {
  const { whiteBackground } = useThemeColors();
  return (
    <AppScreen customBackgroundColor={whiteBackground}>
      <PostInput
        isShareYourRunPost
        tempImageFilePath={params?.shareImage?.tempFileRef}
        onComplete={() => navigation.isFocused() && navigation.goBack()}
      />
    </AppScreen>
  );
}
