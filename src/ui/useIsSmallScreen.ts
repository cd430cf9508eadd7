import { useWindowDimensions } from 'react-native';

export const useIsSmallScreen = (): boolean => useWindowDimensions().height < 720;
