import type { GetAccountOverviewQuery } from '@/api';
import type { navigateTo } from '@/services/navigation';

export type Navigation = Parameters<typeof navigateTo>[0];
export type Profile = GetAccountOverviewQuery['userProfile'];
export type Order = GetAccountOverviewQuery['getActiveOrderV2'];
