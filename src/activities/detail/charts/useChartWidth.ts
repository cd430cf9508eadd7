import { useWindowDimensions } from 'react-native';

import { SPACING } from '@/ui/theme';

/** What a chart has inside a titled card: known at once, where measuring would cost a frame. */
export const useChartWidth = (): number => useWindowDimensions().width - SPACING.s64;
