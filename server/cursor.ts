interface Item {
  id: string;
  createdOn: number;
}

/** One page of a list that has the newest first. The cursor goes on working when the item it was taken from is gone. */
export function pageAfter<T extends Item>(all: readonly T[], limit: number, cursor: string | null | undefined) {
  const start = cursor ? positionAfter(all, cursor) : 0;
  const items = all.slice(start, start + limit);
  const last = items.at(-1);
  return { items, next: last && start + limit < all.length ? `${last.createdOn}/${last.id}` : null };
}

function positionAfter(all: readonly Item[], cursor: string): number {
  const [time, id] = cursor.split('/');
  const last = all.findIndex((item) => item.id === id);
  if (last >= 0) return last + 1;
  const older = all.findIndex(({ createdOn }) => createdOn < Number(time));
  return older < 0 ? all.length : older;
}
