import { StyleSheet, View } from 'react-native';

import { CommunitySpaceType } from '@/api/enums';
import { AppImage } from '@/ui/AppImage';
import { Icon } from '@/ui/Icon';
import { COLORS_V2 } from '@/ui/theme';

import { useSpaceFallbackImageColour } from './spaceColour';

interface SpaceIconProps {
  iconUri?: string | null;
  spaceType?: CommunitySpaceType | null;
  spaceName?: string | null;
  width: number;
  height: number;
}

/** A space's picture. Ambassadors who have none get a drawing in their space's colour. */
export function SpaceIcon({ iconUri, spaceType, spaceName, width, height }: SpaceIconProps) {
  const backgroundColor = useSpaceFallbackImageColour(spaceName);
  if (iconUri) return <AppImage source={{ uri: iconUri }} recyclingKey={iconUri} style={{ width, height }} />;
  if (spaceType !== CommunitySpaceType.Ambassador) return null;
  return (
    <View style={[styles.drawing, { width, height, backgroundColor }]}>
      <Icon name="people" size={0.6 * Math.min(width, height)} color={COLORS_V2.primary.white} />
    </View>
  );
}

const styles = StyleSheet.create({ drawing: { alignItems: 'center', justifyContent: 'center' } });
