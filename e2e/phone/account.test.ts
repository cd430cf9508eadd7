import { globSync } from 'node:fs';

import { appIcons } from './native/alternateAppIcons';
import { mapCache } from './native/mapLibre';

test('each icon goes by its file’s name with a capital, the default one by none', async () => {
  const { changeIcon, getIcon, ChangeIconErrorCode } = require('@/platform/appIcon');
  const names = globSync('assets/app/icons/*icon*.png')
    .map((file) => /([a-z0-9]+)\.png$/.exec(file)![1]!)
    .filter((name) => !/ground$/.test(name));
  for (const name of [...names, 'premiumlighticon']) {
    await changeIcon(name);
    expect(await getIcon()).toBe(name);
  }
  const sent = appIcons.calls('setAlternateAppIcon').flat();
  expect(sent).toEqual([...names.map((name) => name[0]!.toUpperCase() + name.slice(1)), null]);
  await expect(changeIcon('premiumlighticon')).rejects.toMatchObject({ code: ChangeIconErrorCode.alreadyInUse });

  appIcons.answer('setAlternateAppIcon', () => Promise.reject(new Error('Busy')));
  await expect(changeIcon('prideicon')).rejects.toMatchObject({ code: ChangeIconErrorCode.systemError });
});

test('the pictures that were loaded can be forgotten', async () => {
  await require('@/platform/pictureCache').clearPictureCache();
  expect(mapCache.calls('clearAmbientCache')).toHaveLength(1);
});
