import { StyleSheet } from 'react-native';

import { AppImage } from '@/ui/AppImage';

/** Fills a card. What the card showed before goes at once. */
export const CardPicture = ({ uri }: { uri: string }) => (
  <AppImage source={{ uri }} recyclingKey={uri} style={StyleSheet.absoluteFill} />
);
