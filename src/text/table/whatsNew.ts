import type { NameIn, NewFeatureScreens } from '@/services/routes';

import { HANDLING_DUPLICATE_ACTIVITIES_ARTICLE_ID } from '../constants/articles';

export interface WhatsNewEntry {
  subtitle: string;
  /** Shown only when it isn't empty. */
  secondSubtitle: string;
  /** Each line in pieces: the second, fourth and so on are drawn heavier. */
  list: string[][];
  intercomArticleId?: string;
  learnMore?: { press: string; here: string; toLearnMore: string };
  /** Address of an animated picture to show in place of the app's own. */
  gif?: string;
  /** Tells the news on this platform only. */
  platform?: 'ios' | 'android';
  /** A screen that is opened in place of the modal. */
  newFeatureRoute?: NameIn<NewFeatureScreens>;
}

/** A version of the app, such as "6.14.1". */
export type AppVersion = `${number}.${string}`;

export const whatsNew: { title: string; [version: AppVersion]: WhatsNewEntry | undefined } = {
  title: "What's New!",
  '6.14.1': {
    subtitle: 'Better handling of duplicate activities',
    secondSubtitle: '',
    list: [
      ['We now spot when one run reaches us from several devices or apps'],
      ['Duplicates are combined into a single activity, so your totals stay right'],
      ['You can always see which sources an activity came from'],
    ],
    intercomArticleId: HANDLING_DUPLICATE_ACTIVITIES_ARTICLE_ID,
    learnMore: { press: 'Press ', here: 'here', toLearnMore: ' to learn more' },
  },
};
