import { Image, type ImageContentFit, type ImageProps } from 'expo-image';

export interface AppImageProps extends Omit<ImageProps, 'contentFit' | 'resizeMode'> {
  contentFit?: ImageContentFit;
  /** Takes the place of `contentFit`. */
  resizeMode?: ImageContentFit;
}

/** Packaged, remote and local pictures, moving ones too. Fills its box unless told to fit inside. */
export function AppImage({ contentFit = 'cover', resizeMode = contentFit, ...imageProps }: AppImageProps) {
  return <Image {...imageProps} contentFit={resizeMode} />;
}
