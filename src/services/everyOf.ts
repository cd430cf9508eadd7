type Complete<Value, List extends readonly Value[]> = [Exclude<Value, List[number]>] extends [never]
  ? unknown
  : { missing: Exclude<Value, List[number]> };

/** A list in an order of its own. It doesn't compile while a value of the type is missing. */
export const everyOf =
  <Value extends string>() =>
  <const List extends readonly Value[]>(list: List & Complete<Value, List>): readonly Value[] =>
    list;
