/** The key of a row in any list of the community. A page may repeat an item of the one before. */
export const communityKeyExtractor = ({ id }: { id: string }, index: number): string => `${id}-${index}`;
