import type { GalleryEntry } from '@/ui/gallery/types';

import { AppText, TEXT_TYPES, type TextType } from '.';

export default {
  about: 'Every text of the app, in one of 34 types.',
  samples: {
    Types: () =>
      (Object.keys(TEXT_TYPES) as TextType[]).map((type) => (
        <AppText key={type} type={type} numberOfLines={1}>
          {type}
        </AppText>
      )),
    Markdown: () => (
      <AppText type="bodyMd" markdown>
        {
          'Run **easy** today, *really* easy.\n\n- Warm up for 10 minutes\n- See [the guide](https://example.com)\n\n1. Sleep\n2. Eat'
        }
      </AppText>
    ),
    'Tabular digits': () => (
      <AppText type="titleXl" usesTabularNums>
        {'11:11\n08:08'}
      </AppText>
    ),
  },
} satisfies GalleryEntry;
