/** Import everything from here: `import { useGetUserInfoQuery, type GetUserInfoQuery } from '@/api'`. Small: texts are parsed when first used. */
export * from './enums';
export * from './generated/account';
export * from './generated/activity';
export * from './generated/community';
export * from './generated/fragments';
export * from './generated/instant';
export * from './generated/names';
export * from './generated/notification';
export * from './generated/order';
export * from './generated/race';
export * from './generated/service';
export type * from './generated/types';
export * from './generated/workout';
