import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { strings } from '@/text';
import { AppText, TEXT_TYPES } from '@/ui/AppText';
import { COLORS_V2, makeStyles, SPACING, useThemeColors } from '@/ui/theme';

import { extractExercisesFromStrengthPart, isSuperset, isWarmup, type StrengthPart } from '../parts';
import { StrengthPartCardExercise } from './StrengthPartCardExercise';
import { useGetStrengthPartColour } from './useGetStrengthPartColour';

const { equipmentTypes, strengthPart: texts } = strings.strengthV2;

/** A part of the session: how often, with what and which exercises. */
export function StrengthPartCard({ part }: { part: StrengthPart }) {
  const styles = useStyles();
  const { newGrey } = useThemeColors();
  const colour = useGetStrengthPartColour()(part);
  const isPartWarmup = isWarmup(part);
  const isPartSuperset = isSuperset(part) && !isPartWarmup;
  const { exercises, rest } = extractExercisesFromStrengthPart(part);
  const equipment = new Set(exercises.flatMap(({ exerciseRequires: type }) => (type && equipmentTypes[type]) || []));
  const { instructionSet, equipmentRequired } = texts.cardHeading;

  return (
    <View style={styles.card}>
      <Tab colour={colour} isWide={isPartWarmup} />
      <View style={[styles.edge, { backgroundColor: colour }]} />
      <View style={styles.header}>
        <AppText type="bodySmBold" role="heading" color={WHITE} maxFontSizeMultiplier={1.1}>
          {isPartWarmup ? texts.warmUp : texts.part(part.id.split('_').at(-1)!)}
        </AppText>
        <View style={styles.right}>
          {isPartSuperset && (
            <AppText type="labelBoldSm" textTransform="uppercase">
              {texts.superset}
            </AppText>
          )}
          <View style={[styles.sets, { backgroundColor: colour }]}>
            <AppText type="labelBoldSm" color={WHITE}>
              {texts.sets(part.partSets ?? 0)}
            </AppText>
          </View>
        </View>
      </View>
      <View style={styles.heading}>
        <AppText type="bodySm" color={newGrey}>
          {instructionSet(rest?.timer ?? 0)}
        </AppText>
        <AppText type="bodySm" color={newGrey}>
          {equipmentRequired.label}
          <AppText type="bodySmBold" color={newGrey} maxFontSizeMultiplier={TEXT_TYPES.bodySm.maxFontSizeMultiplier}>
            {[...equipment].join(', ') || equipmentRequired.noEquipment}
          </AppText>
        </AppText>
      </View>
      {exercises.map((exercise, index) => (
        <StrengthPartCardExercise
          key={exercise.id}
          exercise={exercise}
          isLinked={isPartSuperset && index + 1 < exercises.length}
          partColour={colour}
        />
      ))}
    </View>
  );
}

/** Behind the part's name, with a slanting end. */
const Tab = ({ colour, isWide }: { colour: string; isWide: boolean }) => (
  <Svg width={100} height={38} style={TAB_PLACE} aria-hidden>
    <Path d={isWide ? 'M0 0H100L91.8 32Q90.3 38 84.1 38H0Z' : 'M0 0H80L73.5 31.6Q72 38 65.7 38H0Z'} fill={colour} />
  </Svg>
);

const WHITE = COLORS_V2.primary.white;
const TAB_PLACE = { position: 'absolute', top: 0, left: 0 } as const;

const useStyles = makeStyles((colors) => ({
  card: {
    borderTopLeftRadius: SPACING.s12,
    borderTopRightRadius: SPACING.s12,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  edge: { position: 'absolute', top: 0, left: 0, right: 0, height: 4 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 38,
    paddingHorizontal: SPACING.s12,
    paddingTop: SPACING.s4,
  },
  right: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s8, paddingTop: SPACING.s4 },
  sets: { paddingHorizontal: SPACING.s8, paddingVertical: SPACING.s2, borderRadius: SPACING.s12 },
  heading: { gap: SPACING.s4, padding: SPACING.s12 },
}));
