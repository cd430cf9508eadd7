import { Image, type ImageContentFit, type ImageProps } from 'expo-image';
import { createContext, type ReactNode, use } from 'react';

export interface AppImageProps extends Omit<ImageProps, 'contentFit' | 'resizeMode' | 'accessibilityLabel'> {
  /** What a screen reader says of it. Without one the picture is decoration, and is passed over. */
  alt?: string;
  contentFit?: ImageContentFit;
  /** Takes the place of `contentFit`. */
  resizeMode?: ImageContentFit;
}

export interface StillPictureProps extends Pick<ImageProps, 'style'> {
  uri: string;
  contentFit: ImageContentFit;
}

/** Draws the remote and local pictures below it in the library's place. */
export const StillPictureContext = createContext<((props: StillPictureProps) => ReactNode) | undefined>(undefined);

/** Packaged, remote and local pictures, moving ones too. Fills its box unless told to fit inside. */
export function AppImage({ alt = '', contentFit = 'cover', resizeMode = contentFit, ...imageProps }: AppImageProps) {
  const drawStill = use(StillPictureContext);
  const { source, style } = imageProps;
  if (drawStill && source && typeof source === 'object' && 'uri' in source && source.uri) {
    return drawStill({ uri: source.uri, contentFit: resizeMode, style });
  }
  // In a browser the library's own `alt` reaches only the placeholder.
  return <Image accessible={!!alt} accessibilityLabel={alt} {...imageProps} contentFit={resizeMode} />;
}
