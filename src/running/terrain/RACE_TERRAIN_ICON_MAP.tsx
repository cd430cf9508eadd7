import type { RaceTerrain, Terrain } from '@/api/enums';
import { Icon, type IconName } from '@/ui/Icon';
import { COLORS_V2, SPACING } from '@/ui/theme';

interface TerrainIcon {
  /** Of a race or of a plan: both name the same grounds, in different letters. */
  terrain?: Terrain | RaceTerrain | null;
  size?: number;
  color?: string;
}

const ICONS: Record<Terrain, IconName> = {
  FLAT: 'terrainFlat',
  MODERATE: 'hills',
  HILLY: 'elevation',
  ROLLING: 'terrainRolling',
};

export const RACE_TERRAIN_ICON_MAP = ({
  terrain,
  size = SPACING.s20,
  color = COLORS_V2.primary.neptune,
}: TerrainIcon) => <Icon name={ICONS[terrain?.toUpperCase() as Terrain] ?? 'terrainFlat'} size={size} color={color} />;
