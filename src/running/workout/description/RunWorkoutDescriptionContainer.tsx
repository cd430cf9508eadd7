import { View } from 'react-native';

import type { RunType, StepV2 } from '@/api';
import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { COLORS_V2, makeStyles, SPACING, Themes } from '@/ui/theme';

import { RunWorkoutDescriptionSectionStep } from './RunWorkoutDescriptionSectionStep';
import {
  computeRunWorkoutDescriptionSectionTitleText,
  generateRunWorkoutDescriptionSectionsData,
  RUN_WORKOUT_DESCRIPTION_SECTION_COLORS,
  type RunWorkoutDescriptionSectionData,
} from './sections';

interface RunWorkoutDescriptionContainerProps {
  steps: readonly StepV2[];
  workoutType?: RunType | null;
}

/** A run's steps as numbered rows on coloured cards. It keeps its own distance from the screen's sides. */
export function RunWorkoutDescriptionContainer({ steps, workoutType }: RunWorkoutDescriptionContainerProps) {
  const styles = useStyles();
  return (
    <View style={styles.column}>
      {generateRunWorkoutDescriptionSectionsData(steps, workoutType).map((section) => (
        <RunWorkoutDescriptionSection key={section.startIndex} section={section} />
      ))}
    </View>
  );
}

const SHADOW_ROOM = { left: SPACING.s16, right: SPACING.s16, top: 0, bottom: SPACING.s12 };

function RunWorkoutDescriptionSection({ section }: { section: RunWorkoutDescriptionSectionData }) {
  const styles = useStyles();
  const { type, steps, startIndex, repeats } = section;
  const { white } = COLORS_V2.primary;
  return (
    <SkiaShadow type="card" canvasRadius={SPACING.s12} canvasPadding={SHADOW_ROOM}>
      <View style={styles.card}>
        <View style={[styles.titleBar, { backgroundColor: RUN_WORKOUT_DESCRIPTION_SECTION_COLORS[type] }]}>
          {!!repeats && <Icon name="repeat" size={14} color={white} />}
          <AppText type="bodyXsBold" color={white}>
            {computeRunWorkoutDescriptionSectionTitleText({ sectionType: type, repeats, steps, startIndex })}
          </AppText>
        </View>
        <View style={styles.rows}>
          {steps.map((flatSteps, row) => (
            <RunWorkoutDescriptionSectionStep key={row} index={startIndex + row} flatSteps={flatSteps} />
          ))}
        </View>
      </View>
    </SkiaShadow>
  );
}

const useStyles = makeStyles((colors, theme) => ({
  column: { width: '100%', marginTop: SPACING.s4 },
  card: {
    overflow: 'hidden',
    borderRadius: SPACING.s12,
    borderWidth: SPACING.s1,
    borderColor: theme === Themes.light ? colors.porcelain.border : COLORS_V2.primary.transparent,
    backgroundColor: colors.white,
  },
  titleBar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING.s8,
    paddingVertical: SPACING.s4,
    paddingHorizontal: SPACING.s12,
  },
  rows: { paddingVertical: SPACING.s4, paddingHorizontal: SPACING.s16 },
}));
