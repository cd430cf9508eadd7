import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { ScrollView, StyleSheet } from 'react-native';

import { CommunitySpaceType } from '@/api/enums';
import { navigateTo } from '@/services/navigation';
import {
  type ROUTE_COMMUNITY_EXPLORE_SPACES,
  ROUTE_COMMUNITY_SPACES,
  ROUTE_COMMUNITY_SPACES_CODE_INPUT,
  type RouteParams,
} from '@/services/routes';
import { community } from '@/text/table/community';
import { AccountInfoCard } from '@/ui/AccountInfoCard';
import { AppScreen } from '@/ui/AppScreen';
import { Cell } from '@/ui/Cell';
import { Icon } from '@/ui/Icon';
import { SPACING, useThemeColors } from '@/ui/theme';
import { useBottomInset } from '@/ui/useBottomInset';

import { ExploreSpacesCard } from './ExploreSpacesCard';

const { spaceTitles } = community.exploreSpacesScreen;
const { title, subtitle } = community.spacesCodeInputScreen.button;

/** Where the runner finds spaces to join. */
export function CommunityExploreSpacesScreen({
  navigation,
}: NativeStackScreenProps<RouteParams, typeof ROUTE_COMMUNITY_EXPLORE_SPACES>) {
  const { codBlack } = useThemeColors();
  const bottom = useBottomInset();
  return (
    <AppScreen>
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, { paddingBottom: SIDE + bottom }]}
      >
        <ExploreSpacesCard
          icon="people"
          spaceType={CommunitySpaceType.General}
          spacesTypeTitle={spaceTitles.general}
          horizontalPaddingToIgnore={SIDE}
          showSpaceIcon
        />
        <ExploreSpacesCard
          icon="race"
          spaceType={CommunitySpaceType.Race}
          spacesTypeTitle={spaceTitles.races}
          horizontalPaddingToIgnore={SIDE}
          onSeeMorePress={() => navigateTo(navigation, ROUTE_COMMUNITY_SPACES, { spaceType: CommunitySpaceType.Race })}
        />
        <Cell>
          <AccountInfoCard
            icon={<Icon name="lock" color={codBlack} />}
            title={title}
            infoText={subtitle}
            onPress={() => navigateTo(navigation, ROUTE_COMMUNITY_SPACES_CODE_INPUT)}
          />
        </Cell>
      </ScrollView>
    </AppScreen>
  );
}

const SIDE = SPACING.s16;

const styles = StyleSheet.create({ content: { padding: SIDE, gap: SPACING.s32 } });
