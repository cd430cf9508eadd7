import { Buffer } from 'node:buffer';

import { Platform } from 'react-native';

import { planSettings } from '../screens/planSettings.ts';
import { disk } from './native/expoFileSystem';
import { share } from './native/share';
import { press, screen, until } from './support/app';
import { showScreen } from './support/screens';

test('the viewer and the share sheet each get the PDF, and only the viewer’s copy stays while it is shown', async () => {
  await showScreen(planSettings.document);
  const [viewed] = disk.keys();
  const [viewer] = await until(() => {
    const found = screen.container.queryAll(({ props }) => !!props.path);
    expect(found).toHaveLength(1);
    return found;
  });
  expect(`file://${viewer!.props.path}`).toBe(viewed);

  let shared: Buffer | undefined;
  share.answer('open', async ({ url, urls }) => {
    shared = Platform.OS === 'ios' ? disk.get(urls[0]) : Buffer.from(url.split(',')[1], 'base64');
    return { success: false };
  });
  await press({ button: 'Share' });
  await until(() => expect(shared?.toString('latin1', 0, 5)).toBe('%PDF-'));
  expect(share.calls('open')).toMatchObject([[{ type: 'application/pdf', filename: 'Half Marathon Overview' }]]);
  await until(() => expect([...disk.keys()]).toEqual([viewed]));
});
