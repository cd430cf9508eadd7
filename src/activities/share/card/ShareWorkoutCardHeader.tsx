import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { PlanIcon } from '@/running/plan/look/PlanIcon';
import { strings } from '@/text';
import { AppText, FONT_WEIGHTS, TEXT_TYPES } from '@/ui/AppText';
import { Logo } from '@/ui/Logo';
import { PROFILE_ICON_SIZES, ProfileIcon } from '@/ui/ProfileIcon';
import { BADGE_SIZES, COLORS_V2, hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';
import { ON_PICTURE } from '@/ui/theme/onPicture';

import { PbItem } from '../../detail/figures/PbItem';
import { AdditionalElementId, type SelectedPb, type ShareCardData } from '../vocabulary';
import { CardTitle } from './CardTitle';

interface ShareWorkoutCardHeaderProps {
  shareData: ShareCardData;
  additionalElements: readonly AdditionalElementId[];
  selectedPbs: readonly SelectedPb[];
  /** Keeps them off what follows, in one row that shrinks to fit. Over a route they may lie. */
  hasRoomForBadges: boolean;
  onChangeTitle?: (title: string) => void;
}

const { white } = COLORS_V2.primary;
const LOGO_WIDTH = 85;
const BADGE_HEIGHT = BADGE_SIZES.xsmall;
const TIME_HEIGHT = SPACING.s2 + TEXT_TYPES.labelBoldSm.lineHeight;
/** With a time like "1:31:11" under it, and the gap. */
const BADGE_WIDTH = 56;

/** The plan, the run's name, the runner and the badges along the top of a card. */
export function ShareWorkoutCardHeader({
  shareData,
  additionalElements,
  selectedPbs,
  hasRoomForBadges,
  onChangeTitle,
}: ShareWorkoutCardHeaderProps) {
  const { codBlack } = useThemeColors();
  const { width } = useWindowDimensions();
  const { weekIndex, planLength, planName, activityTitle, runTitle, profilePicture, linkedPlan } = shareData;
  const shows = (id: AdditionalElementId) => additionalElements.includes(id);

  const hasPlanBadge = shows(AdditionalElementId.PLAN_BADGE) && !!linkedPlan;
  const pbs = shareData.activityTimes.flatMap((best) => {
    const selected = selectedPbs.find(({ type }) => type === best.type);
    return selected ? { ...best, timeShown: selected.timeShown } : [];
  });
  const count = pbs.length + Number(hasPlanBadge);
  const besidePicture = shows(AdditionalElementId.PROFILE_PICTURE) ? PROFILE_ICON_SIZES.medium + SPACING.s8 : 0;
  const room = width - 2 * SPACING.s12 - besidePicture;
  const scale = Math.min(1, room / (count * BADGE_WIDTH));

  const badges = (
    <>
      {hasPlanBadge && (
        <PlanIcon
          size="xsmall"
          iconText={linkedPlan.iconText}
          color={linkedPlan.color}
          raceImage={shareData.raceImage}
          raceImageUrl={shareData.raceImageUrl}
        />
      )}
      {pbs.map(({ type, time, isActivePb, timeShown }) => (
        <PbItem
          key={type}
          type={type}
          time={time}
          isActivePB={isActivePb}
          iconSize="xsmall"
          hideTime={!timeShown}
          timeTextType="labelBoldSm"
          timeTextContainerStyle={[styles.time, { backgroundColor: hexWithOpacity(codBlack, 0.4) }]}
          timeTextStyle={styles.white}
        />
      ))}
    </>
  );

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
      {hasRoomForBadges ? (
        <View
          style={{
            height: count && scale * (BADGE_HEIGHT + (pbs.some(({ timeShown }) => timeShown) ? TIME_HEIGHT : 0)),
          }}
        >
          <View style={[styles.row, { width: room / scale, transform: [{ scale }] }]}>{badges}</View>
        </View>
      ) : (
        <View style={[styles.badges, { width: room }]}>{badges}</View>
      )}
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
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-start',
    gap: SPACING.s4,
  },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: SPACING.s4, transformOrigin: 'top left' },
  time: { marginTop: SPACING.s2, paddingHorizontal: SPACING.s4, borderRadius: SPACING.s12 },
  white: { color: white },
  bold: { fontFamily: 'Inter-Bold', fontWeight: FONT_WEIGHTS.bold },
});
