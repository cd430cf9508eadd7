import { Platform } from 'react-native';

/**
 * For React Native's own animations: what the first screen shows uses these, since the animation library would take
 * longer to load than the screen itself. Browsers have no native driver.
 */
export const NATIVELY = { useNativeDriver: Platform.OS !== 'web' };
