import { render } from '@testing-library/react';

import { WebVideo } from './WebVideo';

test('a video that was left lets go of all that it has loaded', () => {
  const load = jest.spyOn(HTMLMediaElement.prototype, 'load');
  const { container, rerender, unmount } = render(<WebVideo uri="/a.mp4" plays />);
  const video = container.querySelector('video')!;
  rerender(<WebVideo uri="/b.mp4" plays />);
  expect(video.getAttribute('src')).toBe('/b.mp4');
  load.mockClear();
  unmount();
  expect(video.hasAttribute('src')).toBe(false);
  expect(load).toHaveBeenCalledTimes(1);
});
