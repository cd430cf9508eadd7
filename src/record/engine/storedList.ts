import { logger } from '@/services/logger';
import { MkkvStorage } from '@/services/store';

const BLOCK_LENGTH = 20;

/**
 * A list that only grows, stored in blocks so that adding to it rewrites the last block alone. The first block lies
 * under the key itself, as `{ [member]: [...] }`, and may be of any length; the others under `key_1`, `key_2`, …
 */
export function createStoredList<Item>(key: string, member: string, isItem: (value: unknown) => boolean) {
  let lastBlock = 0;
  let tail: Item[] = [];

  const keyOf = (block: number) => (block ? `${key}_${block}` : key);

  function readBlock(block: number): Item[] {
    try {
      return JSON.parse(MkkvStorage.getString(keyOf(block))!)[member].filter(isItem);
    } catch (error) {
      logger.error(`A block of ${key} is not readable`, error);
      return [];
    }
  }

  return {
    /** All that can be read, up to a length. What is appended afterwards follows these items. */
    read(limit = Infinity): Item[] {
      const items: Item[] = [];
      lastBlock = 0;
      tail = [];
      for (let block = 0; items.length < limit && MkkvStorage.has(keyOf(block)); block++) {
        lastBlock = block;
        tail = readBlock(block).slice(0, limit - items.length);
        for (const item of tail) items.push(item);
      }
      return items;
    },

    /** May replace the last items that it was given before. Fails when the store does, and has then changed nothing. */
    append(items: readonly Item[], replaced = 0) {
      const isFull = tail.length >= BLOCK_LENGTH && !replaced;
      const block = isFull ? lastBlock + 1 : lastBlock;
      const grown = isFull ? [...items] : tail.slice(0, tail.length - replaced).concat(items);
      MkkvStorage.set(keyOf(block), JSON.stringify({ [member]: grown }));
      lastBlock = block;
      tail = grown;
    },

    /** From the end, so that a kill in between leaves no block that the next clearing wouldn't find. */
    clear() {
      let blocks = 1;
      while (MkkvStorage.has(keyOf(blocks))) blocks++;
      while (blocks--) MkkvStorage.delete(keyOf(blocks));
      lastBlock = 0;
      tail = [];
    },
  };
}
