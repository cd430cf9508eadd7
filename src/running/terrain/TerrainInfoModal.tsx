import { StyleSheet, View } from 'react-native';

import { type RaceTerrain, Terrain, UnitOfMeasurementV2 } from '@/api/enums';
import { strings } from '@/text';
import { TERRAIN_DEFINITION_BOUNDS } from '@/text/constants/terrain';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { AppText } from '@/ui/AppText';
import { SPACING, useThemeColors } from '@/ui/theme';

import { RACE_TERRAIN_ICON_MAP } from './RACE_TERRAIN_ICON_MAP';
import { DEFAULT_V2_TERRAIN, terrainsAreEqual } from './terrain';

interface TerrainInfoModalProps {
  isOpen: boolean;
  onClose: () => void;
  uom?: UnitOfMeasurementV2;
  /** Explains all four terrains, for a race; otherwise only that of the workout. */
  isRace?: boolean;
  workoutTerrain?: Terrain | null;
  /** Of the runner's plan. */
  raceTerrain?: Terrain | RaceTerrain | null;
  /** Of the workout, in the runner's unit. */
  distance?: number;
  /** With it the dialog suggests how much to climb today. */
  workoutTitle?: string;
}

/** What flat, rolling, moderate and hilly mean in elevation gain. */
export function TerrainInfoModal({
  isOpen,
  onClose,
  uom = UnitOfMeasurementV2.Kilometers,
  isRace = false,
  workoutTerrain,
  raceTerrain,
  distance,
  workoutTitle,
}: TerrainInfoModalProps) {
  const { codBlack } = useThemeColors();
  const texts = strings.createRace.terrainModal;
  const terrainToday = workoutTerrain ?? DEFAULT_V2_TERRAIN;
  const shown = definitions(isRace, uom).filter(({ terrain }) => isRace || terrain === workoutTerrain);
  return (
    <AppAlertModalV2
      isOpen={isOpen}
      onClose={onClose}
      title={workoutTitle ? texts.terrainLongRun(terrainToday) : texts.title}
      confirmBtn={{ text: texts.submit, onPress: onClose }}
    >
      <View style={styles.paragraphs}>
        <AppText>{workoutTitle ? texts.suggestionDescription(uom, distance || 0, terrainToday) : texts.body}</AppText>
        {workoutTerrain && raceTerrain && terrainsAreEqual(workoutTerrain, raceTerrain) && (
          <AppText>{texts.matchesDescription(raceTerrain)}</AppText>
        )}
        {shown.map(({ terrain, name, description }) => (
          <View key={terrain} style={styles.definition}>
            <View style={styles.name}>
              {RACE_TERRAIN_ICON_MAP({ terrain, color: codBlack })}
              <AppText type="bodySmBold">{name}</AppText>
            </View>
            <AppText>{description}</AppText>
          </View>
        ))}
      </View>
    </AppAlertModalV2>
  );
}

function definitions(isRace: boolean, uom: UnitOfMeasurementV2) {
  const texts = strings.createRace.terrainModal;
  const { flat, rolling, moderate } =
    TERRAIN_DEFINITION_BOUNDS[uom === UnitOfMeasurementV2.Kilometers ? 'metric' : 'imperial'];
  return [
    { terrain: Terrain.Flat, name: texts.flat, description: texts.flatDescription(isRace, uom, flat) },
    {
      terrain: Terrain.Rolling,
      name: texts.rolling,
      description: texts.moderateOrRollingDescription(isRace, false, uom, flat, rolling),
    },
    {
      terrain: Terrain.Moderate,
      name: texts.moderate,
      description: texts.moderateOrRollingDescription(isRace, true, uom, rolling, moderate),
    },
    { terrain: Terrain.Hilly, name: texts.hilly, description: texts.hillyDescription(isRace, uom, moderate) },
  ];
}

const styles = StyleSheet.create({
  paragraphs: { gap: SPACING.s16 },
  definition: { gap: SPACING.s4 },
  name: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s8 },
});
