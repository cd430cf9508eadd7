import { Image as ImageLibrary } from 'expo-image';
import { useEffect, useState } from 'react';
import { Image, type ImageStyle, type StyleProp } from 'react-native';

import type { StillPictureProps } from '.';

/**
 * Android's image library keeps pictures in graphics memory, from where none can be drawn into a file: a capture with one
 * in it fails. This one can be captured.
 */
export function CapturableImage({ uri, contentFit, style }: StillPictureProps) {
  const file = useFile(uri);
  return (
    file && (
      <Image
        source={{ uri: file }}
        resizeMode={contentFit === 'contain' ? 'contain' : 'cover'}
        style={style as StyleProp<ImageStyle>}
      />
    )
  );
}

/** What the editor has shown is not downloaded again. */
function useFile(uri: string): string | undefined {
  const isRemote = uri.startsWith('http');
  const [cached, setCached] = useState<string>();
  useEffect(() => {
    if (!isRemote) return;
    let isCurrent = true;
    void ImageLibrary.getCachePathAsync(uri).then((path) => isCurrent && setCached(path ? `file://${path}` : uri));
    return () => {
      isCurrent = false;
    };
  }, [uri, isRemote]);
  return isRemote ? cached : uri;
}
