import { useGetV2EngineVersionQuery } from '@/api';

/** The version of the server's plan builder that this runner gets; nothing until the server has answered. */
export function useEngineVersion(): number | undefined {
  const { data } = useGetV2EngineVersionQuery({ fetchPolicy: 'cache-and-network' });
  return data?.getEngineVersion ?? data?.getAppConfig?.latestEngineVersion ?? undefined;
}
