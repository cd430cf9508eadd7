import { StyleSheet, View } from 'react-native';

import { badgeText } from '@/running/personalBests/badges';
import { PlanIcon } from '@/running/plan/look/PlanIcon';
import { strings } from '@/text';
import { Icon } from '@/ui/Icon';
import { ProfileIcon } from '@/ui/ProfileIcon';
import { COLORS_V2, hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';

import { PbItem } from '../../detail/figures/PbItem';
import {
  AdditionalElementId,
  type BackgroundId,
  type DataVisualId,
  offeredElements,
  offeredPbs,
  pressPb,
  type SelectedPb,
  type ShareCardData,
} from '../vocabulary';
import { shareTabStyles, ShareTile } from './ShareTile';

interface ShareWorkoutOtherTabProps {
  shareData: ShareCardData;
  selectedDataVisualId: DataVisualId;
  selectedBackgroundId: BackgroundId;
  selectedAdditionalElements: AdditionalElementId[];
  setSelectedAdditionalElements: (elements: AdditionalElementId[]) => void;
  selectedPbs: SelectedPb[];
  setSelectedPbs: (pbs: SelectedPb[]) => void;
}

/** What else the card shows: the plan, the runner, the badges of personal bests. */
export function ShareWorkoutOtherTab({
  shareData,
  selectedDataVisualId,
  selectedBackgroundId,
  selectedAdditionalElements,
  setSelectedAdditionalElements,
  selectedPbs,
  setSelectedPbs,
}: ShareWorkoutOtherTabProps) {
  const choice = { selectedDataVisualId, selectedBackgroundId };

  const toggle = (id: AdditionalElementId) =>
    setSelectedAdditionalElements(
      selectedAdditionalElements.includes(id)
        ? selectedAdditionalElements.filter((element) => element !== id)
        : [...selectedAdditionalElements, id],
    );

  return (
    <View style={shareTabStyles.grid}>
      {offeredElements(shareData, choice).map((id) => (
        <ShareTile
          key={id}
          label={nameOf(id, shareData)}
          isSelected={selectedAdditionalElements.includes(id)}
          hasCheckbox
          onPress={() => toggle(id)}
        >
          <Sample id={id} shareData={shareData} />
        </ShareTile>
      ))}
      {offeredPbs(shareData, choice).map(({ type, time, isActivePb }) => {
        const selected = selectedPbs.find((pb) => pb.type === type);
        return (
          <ShareTile
            key={type}
            label={badgeText(type)}
            isReadOut
            isSelected={!!selected}
            hasCheckbox
            onPress={() => setSelectedPbs(pressPb(selectedPbs, type))}
          >
            <PbItem
              type={type}
              time={time}
              isActivePB={isActivePb}
              iconSize="xsmall"
              hideTime={!selected?.timeShown}
              timeTextType="labelBoldSm"
              timeTextContainerStyle={styles.time}
              timeTextStyle={styles.white}
            />
          </ShareTile>
        );
      })}
    </View>
  );
}

/** With the text that can be read on it, or a runner who speaks to the phone couldn't press it. */
function nameOf(id: AdditionalElementId, { linkedPlan, raceImage, raceImageUrl }: ShareCardData): string {
  const name = strings.shareWorkoutScreen.elements[id];
  const isLettered = id === AdditionalElementId.PLAN_BADGE && !raceImage && !raceImageUrl && linkedPlan?.iconText;
  return isLettered ? `${linkedPlan.iconText} ${name}` : name;
}

function Sample({ id, shareData }: { id: AdditionalElementId; shareData: ShareCardData }) {
  const { codBlack } = useThemeColors();
  const { linkedPlan, profilePicture, raceImage, raceImageUrl } = shareData;
  switch (id) {
    case AdditionalElementId.PROFILE_PICTURE:
      return <ProfileIcon profileUri={profilePicture} size="small" />;
    case AdditionalElementId.PLAN_BADGE:
      return (
        <PlanIcon
          size="xsmall"
          iconText={linkedPlan?.iconText}
          color={linkedPlan?.color}
          raceImage={raceImage}
          raceImageUrl={raceImageUrl}
        />
      );
    default:
      return <Icon name={id === AdditionalElementId.ROUTE_PLOT ? 'route' : 'plan'} size={32} color={codBlack} />;
  }
}

const { white, codBlack } = COLORS_V2.primary;

const styles = StyleSheet.create({
  time: {
    marginTop: SPACING.s2,
    paddingHorizontal: SPACING.s4,
    borderRadius: SPACING.s12,
    backgroundColor: hexWithOpacity(codBlack, 0.4),
  },
  white: { color: white },
});
