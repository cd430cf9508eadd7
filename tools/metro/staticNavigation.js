/** For navigators that are written as plain objects. The app has none, but the library prepares for them. */
export const createScreenFactory = () => undefined;
