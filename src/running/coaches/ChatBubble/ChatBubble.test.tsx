import { fireEvent, render, screen, waitFor } from '@testing-library/react';

import { ChatBubble } from '.';

const playlist = (address: string) => `Enjoy it! <a target="_blank" href="${address}">My songs</a> See you.`;

test('a playlist in a comment becomes a link', async () => {
  const open = jest.spyOn(window, 'open').mockReturnValue(null);
  render(<ChatBubble parseText text={playlist('https://open.spotify.com/playlist/1')} />);
  expect(screen.getByText(/Enjoy it!/).textContent).toBe('"Enjoy it! Spotify playlist See you."');
  fireEvent.click(screen.getByRole('link'));
  await waitFor(() => expect(open.mock.lastCall?.[0]).toBe('https://open.spotify.com/playlist/1'));
});

test('only web and mail addresses can be opened', () => {
  render(<ChatBubble parseText text={playlist('javascript:alert(1)')} />);
  expect(screen.queryByRole('link')).toBeNull();
});

test('a press shows the whole comment, another cuts it again', () => {
  render(<ChatBubble preview text="Long" weeklyArticle="1" />);
  const states = [0, 1, 2].map(() => {
    const hasArticle = !!screen.queryByText('VIEW ARTICLE');
    fireEvent.click(screen.getByRole('button', { name: /Long/ }));
    return hasArticle;
  });
  expect(states).toEqual([false, true, false]);
});

test.each([
  ['five lines are shown whole, and are no button', 100, 0],
  ['six lines can be expanded', 120, 1],
])('in a preview of five, %s', (_name, height, buttons) => {
  jest.spyOn(Element.prototype, 'getBoundingClientRect').mockReturnValueOnce({ height } as DOMRect);
  render(<ChatBubble preview previewLines={5} text="Words" weeklyArticle="1" />);
  expect(screen.queryAllByRole('button', { name: /Words/ })).toHaveLength(buttons);
  expect(screen.queryAllByText('VIEW ARTICLE')).toHaveLength(1 - buttons);
});
