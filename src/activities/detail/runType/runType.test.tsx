import { screen } from '@testing-library/react';

import { pass, press, renderInApp, server } from '@/testing';

import { AnalysingAIRunTypeButton } from './AnalysingAIRunTypeButton';

test('a slow answer closes no list of run types that was opened since', async () => {
  let answer!: () => void;
  const saved = { data: { updateActivityRunType: { __typename: 'Activity', id: 'run', runType: 'TEMPO' } } };
  server.on('UpdateActivityRunType', () => new Promise((resolve) => (answer = () => resolve(saved))));
  await renderInApp(
    <AnalysingAIRunTypeButton
      activityId="run"
      classification="EASY_RUN"
      activityRunType="EASY_RUN"
      analysing={false}
    />,
  );
  const open = async () => {
    await press(/Easy Run/);
    await pass(500);
  };
  const isOpen = () => !!screen.queryByRole('radio', { name: 'Tempo' });

  await open();
  await press(screen.getByRole('radio', { name: 'Tempo' }));
  await press('Save');
  await press('Cancel');
  await pass(500);
  expect(isOpen()).toBe(false);
  await open();
  answer();
  await pass(500);
  expect(isOpen()).toBe(true);
});
