import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { strings } from '@/text';
import { AppImage } from '@/ui/AppImage';
import { Icon } from '@/ui/Icon';
import { AppLocalImage, getLocalImage } from '@/ui/localImages';
import { PremiumGradient } from '@/ui/PremiumGradient';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { Themes, useTheme, useThemeColors } from '@/ui/theme';
import { usePhotoChoice } from '@/ui/usePhotoChoice';

import { BACKGROUND_FILLS } from '../card/ShareWorkoutCardBackgroundImage';
import { BackgroundId, BackgroundIdPrimary, BackgroundIdSecondary } from '../vocabulary';
import { shareTabStyles, ShareTile, TILES_PER_ROW } from './ShareTile';

interface ShareWorkoutBackgroundTabProps {
  isPassport: boolean;
  isTreadmill: boolean;
  selectedBackgroundId: BackgroundId;
  setSelectedBackgroundId: (id: BackgroundId) => void;
  handleImageUpload: (path: string) => void;
}

/** A photo, the map, or a colour behind the card. */
export function ShareWorkoutBackgroundTab({
  isPassport,
  isTreadmill,
  selectedBackgroundId,
  setSelectedBackgroundId,
  handleImageUpload,
}: ShareWorkoutBackgroundTabProps) {
  const { choosePhoto, blockedAlert } = usePhotoChoice({
    crop: 'square',
    longestSide: 1500,
    onPhoto: ({ path }, source) => {
      handleImageUpload(path);
      setSelectedBackgroundId(source === 'camera' ? BackgroundId.CAMERA : BackgroundId.GALLERY);
    },
  });

  const press = (id: BackgroundId) => {
    if (id === BackgroundId.CAMERA) void choosePhoto('camera');
    else if (id === BackgroundId.GALLERY) void choosePhoto('gallery');
    else setSelectedBackgroundId(id);
  };
  const tiles = (ids: BackgroundId[]) => (
    <View style={shareTabStyles.grid}>
      {ids.map((id) => {
        const isSelected = id === selectedBackgroundId;
        const label = strings.shareWorkoutScreen.backgrounds[id];
        return (
          <ShareTile key={id} label={label} isSelected={isSelected} hasCheckbox onPress={() => press(id)}>
            <Sample id={id} isSelected={isSelected} />
          </ShareTile>
        );
      })}
    </View>
  );

  return (
    <View>
      {tiles(Object.values(BackgroundIdPrimary))}
      {/* A passport without a map has no cell for them. */}
      {!(isPassport && isTreadmill) && (
        <>
          <ScrollSeparator />
          {tiles(Object.values(BackgroundIdSecondary))}
        </>
      )}
      {blockedAlert}
    </View>
  );
}

function Sample({ id, isSelected }: { id: BackgroundId; isSelected: boolean }) {
  const theme = useTheme();
  const { burntSienna, shuttleGrey } = useThemeColors();
  const side = useWindowDimensions().width / TILES_PER_ROW;
  const color = isSelected ? burntSienna : shuttleGrey.text;
  switch (id) {
    case BackgroundId.CAMERA:
      return <Icon name="camera" size={32} color={color} />;
    case BackgroundId.GALLERY:
      return <Icon name="gallery" size={32} color={color} />;
    case BackgroundId.MAP: {
      const picture = theme === Themes.light ? AppLocalImage.MAP_BACKGROUND_LIGHT : AppLocalImage.MAP_BACKGROUND_DARK;
      return <AppImage source={getLocalImage(picture)} style={{ width: side, height: side }} />;
    }
    case BackgroundId.GRADIENT_LIGHT:
    case BackgroundId.GRADIENT_DARK:
      return <PremiumGradient themeOverride={id === BackgroundId.GRADIENT_DARK ? Themes.dark : Themes.light} />;
    default:
      return <View style={[StyleSheet.absoluteFill, { backgroundColor: BACKGROUND_FILLS[id] }]} />;
  }
}
