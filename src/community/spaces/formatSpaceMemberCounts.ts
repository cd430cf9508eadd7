import { buildConfig } from '@/platform/buildConfig';

const ABOVE_A_MILLION = new Set(buildConfig('SPACES_ABOVE_A_MILLION')?.split(',').filter(Boolean));

/** Everybody is in some spaces, whose exact count says nothing. */
export const formatSpaceMemberCounts = (spaceId: string, membersCount: number): number | string =>
  ABOVE_A_MILLION.has(spaceId) ? '1M+' : membersCount;
