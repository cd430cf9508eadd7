import { useEffect, useEffectEvent, useState } from 'react';

import { GetUserWeatherDocument, type GetUserWeatherQuery, useAppClient } from '@/api';
import { checkLocationPermissions, getRoughPlace } from '@/running/recording/permissions';
import { useOnReconnect } from '@/services/hooks/useOnReconnect';

export type Weather = NonNullable<GetUserWeatherQuery['getUserWeather']>;

/** It never asks for the permission. Without a position the server may still know something. */
async function fetchUserWeather(client: ReturnType<typeof useAppClient>): Promise<Weather | null> {
  const place = (await checkLocationPermissions('rough')) ? await getRoughPlace() : undefined;
  const input = { lat: place?.latitude ?? null, long: place?.longitude ?? null };
  // The cache would keep every position, and never be asked for one again.
  const { data } = await client.query({ query: GetUserWeatherDocument, variables: { input }, fetchPolicy: 'no-cache' });
  return data?.getUserWeather ?? null;
}

/** The weather where the runner is. During a refresh, and after one that has failed, the last one stays. */
export function useWeather() {
  const client = useAppClient();
  const [state, setState] = useState<{ weather: Weather | null; weatherLoading: boolean }>({
    weather: null,
    weatherLoading: true,
  });

  const refreshWeather = () =>
    void fetchUserWeather(client).then(
      (weather) => setState({ weather, weatherLoading: false }),
      () => setState(({ weather }) => ({ weather, weatherLoading: false })),
    );

  const start = useEffectEvent(refreshWeather);
  useEffect(() => start(), []);
  useOnReconnect(() => !state.weather && refreshWeather());

  return { ...state, refreshWeather };
}
