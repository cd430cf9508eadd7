import { ImageManipulator, type ImageRef, SaveFormat } from 'expo-image-manipulator';
import {
  CameraType,
  type ImagePickerAsset,
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
} from 'expo-image-picker';
import { Asset } from 'expo-media-library';
import { Image, PermissionsAndroid, Platform } from 'react-native';

import { clock } from '../clock';
import type { Photo, PhotoOptions, Photos } from './types';

export type { Photo, Photos } from './types';

const ANDROID_10 = 29;

const SLIDE_MS = 600;

/** iOS answers while its screen still slides away. A dialog that closes meanwhile would stay over the app, unseen. */
async function untilGone<Answer>(answer: Promise<Answer>): Promise<Answer> {
  try {
    return await answer;
  } finally {
    if (Platform.OS === 'ios') await new Promise<void>((resolve) => clock.setTimeout(resolve, SLIDE_MS));
  }
}

const pickerOptions = ({ crop }: PhotoOptions): ImagePickerOptions => ({
  mediaTypes: ['images'],
  allowsEditing: crop !== undefined,
  aspect: [1, 1],
  shape: crop === 'round' ? 'oval' : 'rectangle',
  // It is compressed once, below.
  quality: 1,
});

/** iOS lets the runner leave a narrow picture narrow. */
async function toSquare(image: ImageRef): Promise<ImageRef> {
  const { width, height } = image;
  if (width === height) return image;
  const side = Math.min(width, height);
  const part = { originX: Math.floor((width - side) / 2), originY: Math.floor((height - side) / 2) };
  const square = await ImageManipulator.manipulate(image)
    .crop({ ...part, width: side, height: side })
    .renderAsync();
  image.release();
  return square;
}

/** Phones hand out HEIC, PNG and pictures of fifty megapixels. */
async function toJpeg({ uri, fileName }: ImagePickerAsset, options: PhotoOptions): Promise<Photo> {
  const limits = { maxWidth: options.longestSide, maxHeight: options.longestSide };
  const whole = await ImageManipulator.manipulate(uri, limits).renderAsync();
  const image = options.crop ? await toSquare(whole) : whole;
  const file = await image.saveAsync({ format: SaveFormat.JPEG, compress: options.quality ?? 1 });
  image.release();
  const { width, height } = file;
  return { path: file.uri, width, height, mime: 'image/jpeg', fileName: fileName ?? undefined };
}

export const photos: Photos = {
  async pick({ severalAtOnce = false, ...options }) {
    const { assets } = await untilGone(
      launchImageLibraryAsync({
        ...pickerOptions(options),
        allowsMultipleSelection: severalAtOnce,
        orderedSelection: severalAtOnce,
      }),
    );
    const picked: Photo[] = [];
    // One at a time: a decoded photo takes up to 200 MB.
    for (const asset of assets ?? []) picked.push(await toJpeg(asset, options));
    return picked;
  },
  async take({ withFrontCamera = false, ...options }) {
    const cameraType = withFrontCamera ? CameraType.front : CameraType.back;
    const { assets } = await untilGone(launchCameraAsync({ ...pickerOptions(options), cameraType }));
    return assets?.[0] ? toJpeg(assets[0], options) : null;
  },
  sizeOf: (path) => Image.getSize(path),
  async save(path) {
    // The one Android that needs no permission for this, whose library yet asks for it.
    if (Platform.OS === 'android' && Platform.Version === ANDROID_10) {
      await PermissionsAndroid.request('android.permission.WRITE_EXTERNAL_STORAGE');
    }
    await Asset.create(path);
  },
};
