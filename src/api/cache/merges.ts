import type { FieldFunctionOptions, FieldMergeFunction, Reference, StoreObject } from '@apollo/client';

type Item = Reference | StoreObject;
type Page = Record<string, unknown>;

const NO_ITEMS: readonly Item[] = [];
const UNDATED = Number.MAX_SAFE_INTEGER;

/** Nothing when a damaged or older snapshot has something else in the list's place. */
function itemsOf(page: Page | null | undefined, list: string): readonly Item[] | undefined {
  const items = page?.[list];
  return Array.isArray(items) ? items : undefined;
}

/**
 * For objects that some queries select only in part, or without their id. The library's own `merge: true` refuses an
 * answer for ever where a snapshot holds a list, as one of another version may.
 */
export const partByPart: FieldMergeFunction<Item | null> = (existing, incoming, { mergeObjects }) =>
  Array.isArray(existing) ? incoming : mergeObjects(existing!, incoming!);

/** The first list, then what only the second one holds. */
function joined({ isReference }: FieldFunctionOptions, first: readonly Item[], second: readonly Item[]): Item[] {
  const known = new Set(first.filter((item) => isReference(item)).map((item) => item.__ref));
  return [...first, ...second.filter((item) => !isReference(item) || !known.has(item.__ref))];
}

/**
 * A further page joins the list; a first page replaces it, or deleted items would stay for ever.
 * An answer without the list, as after an error, leaves it alone.
 */
export const pages =
  (list: string, isFurther: (options: FieldFunctionOptions) => boolean): FieldMergeFunction<Page | null> =>
  (existing, incoming, options) => {
    const loaded = itemsOf(existing, list);
    const arrived = itemsOf(incoming, list);
    if (!arrived) return loaded ? existing! : incoming;
    if (!loaded || !isFurther(options)) return incoming;
    return { ...incoming, [list]: joined(options, loaded, arrived) };
  };

/** Comments. A page that was on its way while the list began anew would leave a gap, and is dropped. */
export const commentPages = (cursorOf: (options: FieldFunctionOptions) => unknown): FieldMergeFunction<Page | null> => {
  const merge = pages('comments', (options) => !!cursorOf(options));
  return (existing, incoming, options) => {
    const cursor = cursorOf(options);
    return cursor && existing && existing.nextCursor !== cursor ? existing : merge(existing, incoming, options);
  };
};

/**
 * Activities, newest first. A refetched first page stands for everything as new as its oldest entry;
 * the older rows that the runner has scrolled to stay, unless the page no longer reaches them.
 */
export const activityPages: FieldMergeFunction<Page | null> = (existing, incoming, options) => {
  const arrived = itemsOf(incoming, 'activities');
  if (!arrived) return existing ?? incoming;
  // One without a date counts as the newest, as on the screens.
  const createdOn = (item: Item) => options.readField<number>('createdOn', item) ?? UNDATED;
  const page = (activities: Item[], cursor: unknown) => ({
    ...incoming,
    activities: activities.sort((a, b) => createdOn(b) - createdOn(a)),
    nextToken: cursor || null,
  });

  const loaded = itemsOf(existing, 'activities') ?? NO_ITEMS;
  if (options.args?.nextToken) return page(joined(options, loaded, arrived), incoming?.nextToken);

  const oldest = Math.min(...arrived.map(createdOn));
  const older = loaded.filter((item) => createdOn(item) < oldest || createdOn(item) === UNDATED);
  const reachesLoaded = older.length < loaded.length;
  if (!incoming?.nextToken || !older.length || !reachesLoaded) return page([...arrived], incoming?.nextToken);
  return page(joined(options, arrived, older), existing?.nextToken);
};

/** Two queries ask for different fields of the same entries, which have no id of their own. */
export const entryByEntry: FieldMergeFunction<Item[] | null> = (existing, incoming, options) =>
  Array.isArray(existing) && incoming && existing.length === incoming.length
    ? incoming.map((entry, index) => partByPart(existing[index], entry, options)!)
    : incoming;

/** Some queries ask only for the runs of a week. Its other days then arrive without an id and must not replace known ones. */
export const weekDays: FieldMergeFunction<Item[] | null> = (existing, incoming, { isReference, readField }) => {
  if (!Array.isArray(existing) || !incoming) return incoming;
  const type = (item: Item) => readField<string>('__typename', item);
  const known = existing.filter((item) => isReference(item));
  return incoming.map((day) => {
    if (isReference(day)) return day;
    const index = known.findIndex((item) => type(item) === type(day));
    return index < 0 ? day : known.splice(index, 1)[0]!;
  });
};
