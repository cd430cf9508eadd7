import { FlashList } from '@shopify/flash-list';
import { render, screen } from '@testing-library/react-native/pure';
import { Text } from 'react-native';
import type { TestInstance } from 'test-renderer';

import { find } from './support/app';

test('a row may still tell its size after it was removed, as a deleted comment does', async () => {
  const list = (rows: string[]) => <FlashList data={rows} renderItem={({ item }) => <Text>{item}</Text>} />;
  await render(list(['stays', 'goes']));
  let row: TestInstance | null = await find({ text: 'goes' });
  while (row && !row.props.onLayout) row = row.parent;
  const { onLayout } = row!.props;

  await screen.rerender(list(['stays']));
  onLayout({ nativeEvent: { layout: { x: 0, y: 48, width: 360, height: 60 } } });
});
