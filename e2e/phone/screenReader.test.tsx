import { render, screen } from '@testing-library/react-native/pure';

test.each([
  ['5:07 /km', '5 minutes 7 seconds per kilometer'],
  // Its words are what it shows.
  ['17:30', undefined],
])('%s is read as "%s"', async (text, words) => {
  const { AppText } = require('@/ui/AppText');
  await render(<AppText>{text}</AppText>);
  expect(screen.getByText(text).props.accessibilityLabel).toBe(words);
});
