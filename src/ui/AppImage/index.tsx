import { Image, type ImageContentFit, type ImageProps } from 'expo-image';

export interface AppImageProps extends Omit<ImageProps, 'contentFit' | 'resizeMode' | 'accessibilityLabel'> {
  /** What a screen reader says of it. Without one the picture is decoration, and is passed over. */
  alt?: string;
  contentFit?: ImageContentFit;
  /** Takes the place of `contentFit`. */
  resizeMode?: ImageContentFit;
}

/** Packaged, remote and local pictures, moving ones too. Fills its box unless told to fit inside. */
export function AppImage({ alt = '', contentFit = 'cover', resizeMode = contentFit, ...imageProps }: AppImageProps) {
  // In a browser the library's own `alt` reaches only the placeholder.
  return <Image accessible={!!alt} accessibilityLabel={alt} {...imageProps} contentFit={resizeMode} />;
}
