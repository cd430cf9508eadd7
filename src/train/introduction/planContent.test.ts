import type { Coach, RunType } from '@/api/enums';
import { explainedRunTypes } from '@/running/workout/explainedRunTypes';

import { coachList } from './coachList';

test.each<[string, unknown[] | null, Coach[]]>([
  ['the plan’s own, and the physiotherapist', ['LUMA', 'SANVE'], ['LUMA', 'SANVE', 'VOREL']],
  ['nobody twice', ['VOREL', 'KIRU'], ['VOREL', 'KIRU']],
  ['the usual team instead of coaches that this version doesn’t know', ['NOBODY', null], ['ZUVO', 'RAVIK', 'VOREL']],
  ['the usual team while the plan is on its way', null, ['ZUVO', 'RAVIK', 'VOREL']],
])('coaches: %s', (_case, planCoaches, coaches) => {
  expect(coachList(planCoaches as Coach[])).toEqual(coaches);
});

test('types of run come in order, without those that the plan doesn’t explain', () => {
  const comments = ['LONG_RUN', 'TAPER_INTERVALS', 'REST', 'EASY_RUN'].map((key) => ({
    key: key as RunType,
    value: key === 'REST' ? '' : 'About it',
  }));
  expect(explainedRunTypes(comments)).toEqual(['EASY_RUN', 'LONG_RUN']);
});
