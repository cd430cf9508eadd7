import { useThemeColors } from '@/ui/theme';

import { isSuperset, isWarmup, type StrengthPart } from '../parts';

export function useGetStrengthPartColour() {
  const { orange, purple, darkGrey } = useThemeColors();
  return (part: StrengthPart): string => (isWarmup(part) ? orange : isSuperset(part) ? purple : darkGrey);
}
