import { useRef, useState } from 'react';

import { type CreateRaceInput, GetRaceIndexConfigDocument, useAppClient, useCreateRaceMutation } from '@/api';

import { readRaceIndex } from './raceIndex';

const FIELDS = ['name', 'city', 'country', 'distance'] as const;

/**
 * Creates a race once, however often its answer is lost and the button pressed: the search would show it twice. The
 * list of all races is long, so it is asked for only after a lost answer, where `createOnce` would look each time.
 */
export function useCreateRace() {
  const client = useAppClient();
  const [createRace] = useCreateRaceMutation();
  const [isCreating, setIsCreating] = useState(false);
  /** Whose answer is missing: the server may have created it all the same. */
  const lost = useRef<CreateRaceInput>(undefined);

  async function findCreated(input: CreateRaceInput) {
    const { data } = await client.query({ query: GetRaceIndexConfigDocument, fetchPolicy: 'no-cache' });
    const races = Object.values(readRaceIndex(data?.getRaceIndexConfig));
    return races.find(
      (race) => race?.date?.slice(0, 10) === input.date && FIELDS.every((field) => race?.[field] === input[field]),
    )?.id;
  }

  async function createOnce(input: CreateRaceInput) {
    const wasSent = JSON.stringify(lost.current) === JSON.stringify(input);
    const earlier = wasSent ? await findCreated(input) : undefined;
    lost.current = input;
    const id = earlier ?? (await createRace({ variables: { input } })).data?.createRace?.id;
    lost.current = undefined;
    return id;
  }

  const create = (input: CreateRaceInput) => {
    setIsCreating(true);
    return createOnce(input).finally(() => setIsCreating(false));
  };

  return { create, isCreating };
}
