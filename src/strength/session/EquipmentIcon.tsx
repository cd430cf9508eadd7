import type { EquipmentType } from '@/api/enums';
import { Icon, type IconName } from '@/ui/Icon';
import { COLORS_V2 } from '@/ui/theme';

interface EquipmentIconProps {
  type?: EquipmentType | null;
  size?: number;
  fill?: string;
}

/** What isn't here shares the general icon. */
const ICONS: Partial<Record<EquipmentType, IconName>> = {
  BAND: 'band',
  BARBELL: 'barbell',
  BOX: 'plyoBox',
  BW: 'bodyweight',
  DB: 'strength',
  KB: 'kettlebell',
  PUB: 'pullUpBar',
  SWISSBALL: 'swissBall',
};

export const EquipmentIcon = ({ type, size = 24, fill = COLORS_V2.primary.codBlack }: EquipmentIconProps) => (
  <Icon name={(type && ICONS[type]) ?? 'gymEquipment'} size={size} color={fill} />
);
