import { waitFor } from '@testing-library/react';
import { parse } from 'graphql';

import { GetPlanOverviewDocument, PlanOverviewFragmentDoc } from '@/api';
import { createAppClient } from '@/api/client/createAppClient';
import { answerTo } from '@/api/testing/answers';
import { startServer } from '@/api/testing/server';

import { loadPlanOverview, loadWeeks, planHasChanged } from './loadPlan';

test.each([
  ['overview', loadPlanOverview],
  ['weeks', loadWeeks],
])('an answer from before the runner’s last change is asked for again, not shown: %s', async (_, load) => {
  const server = startServer();
  const { client } = createAppClient();
  let answer: ((activeWeekIndex: number) => void) | undefined;
  server.answer = ({ query }) =>
    new Promise((resolve) => {
      answer = (activeWeekIndex) => {
        answer = undefined;
        const data = answerTo(parse(query)) as { getActiveOrderV2: { plan: object } };
        Object.assign(data.getActiveOrderV2.plan, { activeWeekIndex });
        resolve({ data } as never);
      };
    });
  const asked = () => waitFor(() => expect(answer).toBeDefined());
  const shown = () =>
    client.readFragment({ id: 'ROOT_QUERY', fragment: PlanOverviewFragmentDoc })?.getActiveOrderV2?.plan
      ?.activeWeekIndex;
  const data = answerTo(GetPlanOverviewDocument) as { getActiveOrderV2: { plan: object } };
  Object.assign(data.getActiveOrderV2.plan, { activeWeekIndex: 3 });
  client.writeFragment({ id: 'ROOT_QUERY', fragment: PlanOverviewFragmentDoc, data: data as never });

  const loading = load(client);
  await asked();
  planHasChanged();
  answer!(2);
  await asked();
  expect(shown()).toBe(3);
  answer!(4);
  await loading;
  expect(shown()).toBe(4);
});
