import { fireEvent, render, screen, waitFor } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';

import { AppText } from '.';
import { parseMarkdown } from './parseMarkdown';

const styleOf = (text: string) => getComputedStyle(screen.getByText(text));

beforeEach(() => simulatedDevice.reset());

test('an opacity of 0 hides the text instead of leaving its colour', () => {
  render(<AppText opacity={0}>hidden</AppText>);
  expect(styleOf('hidden').color).toBe('rgba(22, 22, 22, 0)');
});

test('digits stay equally wide under a style of the caller', () => {
  render(
    <AppText usesTabularNums style={{ marginTop: 4 }}>
      4:52
    </AppText>,
  );
  expect(styleOf('4:52').fontVariant).toContain('tabular-nums');
});

test.each([
  ['titleSm', undefined, '27.2px'],
  ['titleSm', 1.1, '17.6px'],
  ['bodyXxl', undefined, '32px'],
] as const)(
  '%s grows with the phone’s texts, up to its own limit unless given %s',
  (type, maxFontSizeMultiplier, size) => {
    simulatedDevice.textSize.set({ scale: 3 });
    render(
      <AppText type={type} maxFontSizeMultiplier={maxFontSizeMultiplier}>
        big
      </AppText>,
    );
    expect(styleOf('big').fontSize).toBe(size);
  },
);

test('links in Markdown open web and mail addresses only, by touch or by key', async () => {
  const open = jest.spyOn(window, 'open').mockReturnValue(null);
  render(<AppText markdown>{'[guide](https://example.com/a) or [trick](kelvo://delete-account)'}</AppText>);
  expect(screen.getAllByRole('link').map((link) => link.textContent)).toEqual(['guide']);
  fireEvent.click(screen.getByRole('link'));
  fireEvent.keyDown(screen.getByRole('link'), { key: 'Enter' });
  fireEvent.click(screen.getByText('trick'));
  await waitFor(() => expect(open).toHaveBeenCalledTimes(2));
});

test('reads the Markdown that notes are written in', () => {
  expect(parseMarkdown('# Easy\nrun **very *easy***\nor rest\n\n2. 5 \\* 400 m')).toEqual([
    { kind: 'heading', runs: [{ text: 'Easy' }] },
    {
      kind: 'paragraph',
      runs: [
        { text: 'run ' },
        { text: 'very ', bold: true },
        { text: 'easy', bold: true, italic: true },
        { text: '\nor rest' },
      ],
    },
    { kind: 'item', marker: '2.', runs: [{ text: '5 ' }, { text: '*' }, { text: ' 400 m' }] },
  ]);
});
