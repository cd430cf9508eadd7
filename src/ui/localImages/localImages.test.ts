import { AppLocalImage, generateRandomProfileImages, getLocalImage } from '.';
import { pictureFiles } from './pictureFiles';

test('a picture is resolved once', () => {
  const resolve = jest.spyOn(pictureFiles, 'WELCOME_BG');
  expect(getLocalImage(AppLocalImage.WELCOME_BG)).toBe(getLocalImage(AppLocalImage.WELCOME_BG));
  expect(resolve).toHaveBeenCalledTimes(1);
});

test('an unknown name has no picture', () => {
  expect(getLocalImage('toString' as AppLocalImage)).toBeUndefined();
});

test.each([
  [-1, 0],
  [3, 3],
  [20, 16],
])('asked for %d avatars, gives %d different ones', (count, given) => {
  expect(new Set(generateRandomProfileImages(count)).size).toBe(given);
});
