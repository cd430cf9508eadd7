/**
 * Import from here: `import { useGetUserInfoQuery, type GetUserInfoQuery } from '@/api'`.
 * What loads before the sign-in takes its theme alone, `from '@/api/generated/start'`, since the bundler keeps whole files.
 */
export * from './cache/knownRoutines';
export * from './cache/unlinkedActivities';
export type { AppClient, RefetchList } from './client/AppClient';
export { currentWorkoutsOf, PlanChangedError, type WorkoutPlace } from './client/currentWorkouts';
export { planOf } from './client/planOf';
export * from './client/useAppClient';
export * from './dateOfBirth';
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
export * from './generated/start';
export type * from './generated/types';
export * from './generated/workout';
