import { type Attempt, createOnce } from './createOnce';

interface Shoe {
  id: string;
  brand: string;
}

/** A server that does as it is told, and whose answers get lost while `isLost`. */
function makeShop(...shoes: Shoe[]) {
  const shop = {
    shoes,
    isLost: false,
    list: async (brand: string) => shoes.filter((shoe) => shoe.brand === brand),
    async create(brand: string) {
      const shoe = { id: `new ${shoes.length}`, brand };
      shoes.push(shoe);
      if (shop.isLost) throw new TypeError('Connection lost');
      return shoe;
    },
    async change({ id }: { id: string }, brand: string) {
      const shoe = shoes.find((each) => each.id === id)!;
      shoe.brand = brand;
      return shoe;
    },
  };
  return shop;
}

const old = { id: 'old', brand: 'Swift' };

test.each([
  ['the same again', 'Swift'],
  ['with a slip mended meanwhile', 'Swifter'],
])('what a lost answer has created is found, not an older one that looks like it: %s', async (_, brand) => {
  const shop = makeShop({ ...old });
  const attempt: Attempt<string> = {};
  shop.isLost = true;
  await expect(createOnce(attempt, 'Swift', shop)).rejects.toThrow('Connection lost');
  shop.isLost = false;
  const created = await createOnce(attempt, brand, shop);
  expect(shop.shoes).toEqual([old, created]);
  expect(created.brand).toBe(brand);
});

test('what arrives only while its runner tries again is found', async () => {
  const shop = makeShop();
  const attempt: Attempt<string> = {};
  const lose = () => Promise.reject(new TypeError('Connection lost'));
  await expect(createOnce(attempt, 'Swift', { ...shop, create: lose })).rejects.toThrow();
  async function list(brand: string) {
    const listed = await shop.list(brand);
    if (!shop.shoes.length) shop.shoes.push({ id: 'late', brand });
    return listed;
  }
  expect(await createOnce(attempt, 'Swift', { ...shop, list })).toEqual({ id: 'late', brand: 'Swift' });
});

test('what can’t be changed is created anew, and a try that never arrived isn’t mistaken for an older one', async () => {
  const shop = makeShop({ ...old });
  const attempt: Attempt<string> = {};
  const replace = async ({ id }: { id: string }) => {
    shop.shoes.splice(
      shop.shoes.findIndex((shoe) => shoe.id === id),
      1,
    );
    return undefined;
  };
  const refuse = () => Promise.reject(new TypeError('No connection'));
  await expect(createOnce(attempt, 'Swift', { ...shop, create: refuse })).rejects.toThrow();
  shop.isLost = true;
  await expect(createOnce(attempt, 'Swift', { ...shop, change: replace })).rejects.toThrow();
  shop.isLost = false;
  await createOnce(attempt, 'Road', { ...shop, change: replace });
  expect(shop.shoes.map(({ brand }) => brand)).toEqual(['Swift', 'Road']);
  expect(attempt).toEqual({});
});
