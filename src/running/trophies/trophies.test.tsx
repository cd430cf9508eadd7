import { screen } from '@testing-library/react';

import { renderInApp } from '@/testing';

import { checkIfTrophiesAreNew, getRecentTrophies, getUpcomingTrophies, type Trophy } from './trophies';
import { UserTrophiesList } from './UserTrophiesList';

const trophy = (id: string, value: number, fields: Partial<Trophy> = {}): Trophy => ({
  id,
  name: id,
  type: 'PLAN_RUNS',
  completed: true,
  value,
  ...fields,
});

test('of each type the best earned and the next to earn are picked; among equals the later', () => {
  const all = [
    trophy('far', 5, { type: 'MAX_DISTANCE' }),
    trophy('hundred', 100),
    trophy('hundred again', 100),
    trophy('ten', 10),
    trophy('next', 200, { completed: false }),
    trophy('next again', 200, { completed: false }),
    trophy('later', 500, { completed: false }),
  ];
  expect(getRecentTrophies(all).map(({ id }) => id)).toEqual(['hundred again', 'far']);
  expect(getUpcomingTrophies(all).map(({ id }) => id)).toEqual(['next again']);
});

test('the shelf goes by value, dates only what has a true date, and leaves out unknown types', async () => {
  const introduced = Date.UTC(2023, 1, 15, 12);
  const unknown = trophy('Unknown', 1, { type: 'STREAK' as never, isNew: true });
  const trophies = [
    trophy('Open', 30, { completed: false }),
    trophy('Dated', 20, { createdOn: introduced + 1, isNew: true }),
    trophy('Old', 10, { createdOn: introduced }),
    unknown,
  ];
  await renderInApp(<UserTrophiesList trophies={trophies} />);
  expect(screen.getByText('Old').parentElement!.parentElement!.textContent).toMatch(/^OldDated[\d/]+2023NewOpen-$/);
  expect(checkIfTrophiesAreNew([unknown])).toBe(true);
});
