import { Platform } from 'react-native';

import type { Files } from '@/platform/files';
import type { Photos } from '@/platform/photos';

import { imagePicker } from './native/expoImagePicker';
import { library } from './native/expoMediaLibrary';

const photos: Photos = require('@/platform/photos').photos;
const files: Files = require('@/platform/files').files;

const asset = (name: string) => ({ uri: `file:///picked/${name}`, fileName: name, width: 4000, height: 3000 });

test('picked photos become JPEG files of a fitting size, in their order', async () => {
  imagePicker.answer('launchImageLibraryAsync', async () => ({ assets: [asset('a.heic'), asset('b.png')] }));
  const picked = await photos.pick({ longestSide: 1500, severalAtOnce: true });
  expect(picked.map(({ fileName, width, height }) => [fileName, width, height])).toEqual([
    ['a.heic', 1500, 1125],
    ['b.png', 1500, 1125],
  ]);
  expect(await files.readBase64(picked[1]!.path)).toBeTruthy();
});

test('a cropped photo is square, even where the system let the runner leave it wide', async () => {
  imagePicker.answer('launchCameraAsync', async () => ({ assets: [asset('me.jpg')] }));
  const photo = await photos.take({ crop: 'round', longestSide: 500, withFrontCamera: true });
  expect(photo!.width).toBe(photo!.height);
});

test('closing the picker or the camera gives nothing', async () => {
  for (const method of ['launchImageLibraryAsync', 'launchCameraAsync']) {
    imagePicker.answer(method, async () => ({ canceled: true, assets: null }));
  }
  expect([await photos.pick({ longestSide: 500 }), await photos.take({ longestSide: 500 })]).toEqual([[], null]);
});

test(`a picture is copied into the library of ${Platform.OS}`, async () => {
  await photos.save('file:///cache/card.jpg');
  expect(library).toEqual(['file:///cache/card.jpg']);
});
