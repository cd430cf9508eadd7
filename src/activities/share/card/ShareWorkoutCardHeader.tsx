import { StyleSheet, View } from 'react-native';

import { PlanIcon } from '@/running/plan/look/PlanIcon';
import { strings } from '@/text';
import { AppText, FONT_WEIGHTS } from '@/ui/AppText';
import { Logo } from '@/ui/Logo';
import { PROFILE_ICON_SIZES, ProfileIcon } from '@/ui/ProfileIcon';
import { COLORS_V2, hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';
import { ON_PICTURE } from '@/ui/theme/onPicture';

import { PbItem } from '../../detail/figures/PbItem';
import { AdditionalElementId, type SelectedPb, type ShareCardData } from '../vocabulary';
import { CardTitle } from './CardTitle';

interface ShareWorkoutCardHeaderProps {
  shareData: ShareCardData;
  additionalElements: readonly AdditionalElementId[];
  selectedPbs: readonly SelectedPb[];
  onChangeTitle?: (title: string) => void;
}

const { white } = COLORS_V2.primary;
const LOGO_WIDTH = 85;

/** The plan, the run's name, the runner and the badges along the top of a card. */
export function ShareWorkoutCardHeader({
  shareData,
  additionalElements,
  selectedPbs,
  onChangeTitle,
}: ShareWorkoutCardHeaderProps) {
  const { codBlack } = useThemeColors();
  const { weekIndex, planLength, planName, activityTitle, runTitle, profilePicture, linkedPlan } = shareData;
  const shows = (id: AdditionalElementId) => additionalElements.includes(id);

  return (
    <View>
      <View style={styles.top}>
        <View style={styles.titles}>
          {shows(AdditionalElementId.PLAN_DETAILS) && (
            <>
              {!!weekIndex && !!planLength && (
                <AppText
                  type="labelLg"
                  color={white}
                  textTransform="uppercase"
                  allowFontScaling={false}
                  style={ON_PICTURE}
                >
                  {strings.shareWorkoutScreen.planProgress(weekIndex, planLength)}
                </AppText>
              )}
              {!!planName && (
                <AppText type="titleSm" color={white} allowFontScaling={false} style={ON_PICTURE}>
                  {planName}
                </AppText>
              )}
            </>
          )}
          <CardTitle
            title={activityTitle || runTitle || ''}
            type="bodySm"
            style={[styles.bold, ON_PICTURE]}
            color={white}
            onChangeTitle={onChangeTitle}
          />
        </View>
        <View>
          <Logo width={LOGO_WIDTH} color={white} />
          {shows(AdditionalElementId.PROFILE_PICTURE) && (
            <ProfileIcon profileUri={profilePicture} size="medium" style={styles.picture} />
          )}
        </View>
      </View>
      <View style={[styles.badges, shows(AdditionalElementId.PROFILE_PICTURE) && styles.besidePicture]}>
        {shows(AdditionalElementId.PLAN_BADGE) && linkedPlan && (
          <PlanIcon
            size="xsmall"
            iconText={linkedPlan.iconText}
            color={linkedPlan.color}
            raceImage={shareData.raceImage}
            raceImageUrl={shareData.raceImageUrl}
          />
        )}
        {shareData.activityTimes.map(({ type, time, isActivePb }) => {
          const selected = selectedPbs.find((pb) => pb.type === type);
          if (!selected) return null;
          return (
            <PbItem
              key={type}
              type={type}
              time={time}
              isActivePB={isActivePb}
              iconSize="xsmall"
              hideTime={!selected.timeShown}
              timeTextType="labelBoldSm"
              timeTextContainerStyle={[styles.time, { backgroundColor: hexWithOpacity(codBlack, 0.4) }]}
              timeTextStyle={styles.white}
            />
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'flex-start', gap: SPACING.s8, paddingBottom: SPACING.s8 },
  titles: { flex: 1 },
  // Neither takes room, or what the runner adds would push the picture down.
  picture: { position: 'absolute', top: 27 + SPACING.s4, right: 0 },
  // A marathon may have brought ten of them.
  badges: {
    position: 'absolute',
    top: '100%',
    left: 0,
    right: 0,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-start',
    gap: SPACING.s4,
  },
  besidePicture: { right: PROFILE_ICON_SIZES.medium + SPACING.s8 },
  time: { marginTop: SPACING.s2, paddingHorizontal: SPACING.s4, borderRadius: SPACING.s12 },
  white: { color: white },
  bold: { fontFamily: 'Inter-Bold', fontWeight: FONT_WEIGHTS.bold },
});
