export const myShoes = {};
