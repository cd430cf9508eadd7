import { fireEvent, render, screen } from '@testing-library/react';

import { AppTabBar } from '.';

const PAGE = 360;

test.each([
  ['stopped on a page', PAGE, 'Stats', [2, true]],
  ['stopped a fraction of a pixel beside it', PAGE + 0.4, 'Stats', [2, true]],
  ['on another page', PAGE, 'Runs', [0, false]],
  ['between two pages', PAGE / 2, 'Stats', [2, false]],
])('%s, a press tells whether its page is shown', (_, currentOffset, title, expected) => {
  const onPress = jest.fn();
  const items = [{ title: 'Runs' }, { title: 'Photos', disabled: true }, { title: 'Stats' }];
  render(<AppTabBar tabBarItems={items} onTabBarItemPressed={onPress} tabWidth={PAGE} currentOffset={currentOffset} />);
  fireEvent.click(screen.getByRole('tab', { name: 'Photos' }));
  expect(onPress).not.toHaveBeenCalled();
  fireEvent.click(screen.getByRole('tab', { name: title }));
  expect(onPress).toHaveBeenCalledWith(...expected);
});
