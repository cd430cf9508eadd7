import { StyleSheet } from 'react-native';

import { AppImage } from '@/ui/AppImage';

/** Fills a card. The picture of the card's former race goes at once. */
export const RacePicture = ({ uri }: { uri: string }) => (
  <AppImage source={{ uri }} recyclingKey={uri} style={StyleSheet.absoluteFill} />
);
