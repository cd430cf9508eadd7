import { posting } from '../screens/posting.ts';
import { imagePicker } from './native/expoImagePicker';
import { press, screen, until } from './support/app';
import { showScreen } from './support/screens';

test('a picked photo reaches storage by its signed form, and the post that carries it the feed', async () => {
  await showScreen(posting.writtenPost);
  const assets = [{ uri: 'file:///picked/hill.heic', fileName: 'hill.heic', width: 4000, height: 3000 }];
  imagePicker.answer('launchImageLibraryAsync', async () => ({ assets }));
  await press({ button: 'Add pictures' });
  // Storage has answered that it keeps the picture.
  await until(() => screen.getByLabelText('Remove picture'));

  await press({ testID: 'submit-post-button' });
  await until(() => expect(screen.queryByTestId('submit-post-button')).toBeNull());
  await until(() => screen.getByText('Hill repeats in the rain'));
});
