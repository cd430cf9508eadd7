import assert from 'node:assert/strict';
import { test } from 'node:test';

import { documentText } from '../testing/documents.ts';
import { startTestServer } from '../testing/index.ts';

const { newWorld, ask, post } = await startTestServer();

test('the key opens the configuration and the address check, a token all that is its own', async () => {
  const world = await newWorld();
  const send = (operation: string, headers: Record<string, string>, variables = {}) =>
    post(`${world.address}/graphql`, { query: documentText(operation), variables }, headers);
  const key = { 'x-api-key': 'local-api-key' };

  assert.ok((await send('GetAppConfig', key)).body.data.getAppConfig.minimumAppVersion);
  assert.deepEqual((await send('CheckEmailAddress', key, { email: 'ANA@example.com' })).body.data.checkEmailAddress, [
    'EMAIL',
  ]);
  assert.match((await send('GetUserInfo', key)).body.errors[0].message, /^Not Authorized to access userProfile/);
  assert.equal((await send('GetAppConfig', {})).status, 401);
  assert.equal((await send('GetUserInfo', { authorization: world.accounts.ana!.accessToken })).status, 401);

  await post(`${world.address}/dev/clock`, { advance: 3_601_000 });
  assert.equal((await send('GetUserInfo', { authorization: world.accounts.ana!.idToken })).status, 401);
});

test('settings change only what is sent', async () => {
  const world = await newWorld();
  const { updateNotificationSettings } = await ask(world, 'ana', 'UpdateNotificationSettings', {
    input: { emailMarketing: true, source: 'Welcome Screen' },
  });
  assert.deepEqual(
    [
      updateNotificationSettings.notificationSettings.emailMarketing,
      updateNotificationSettings.notificationSettings.workouts,
    ],
    [true, true],
  );
  await ask(world, 'ana', 'UpdateWorkoutSettings', { input: { openWarmup: true } });
  await ask(world, 'ana', 'UpdateWorkoutSettings', { input: { trackIntervals: true } });
  const { workoutSettings } = (await ask(world, 'ana', 'GetWorkoutSettings')).userProfile;
  assert.deepEqual(
    [workoutSettings.openWarmup, workoutSettings.trackIntervals, workoutSettings.paceTargets],
    [true, true, true],
  );
});

test('being active shows after own changes, not after what the app sends by itself', async () => {
  const world = await newWorld();
  const lastActive = async () => (await ask(world, 'away', 'GetTodayHomeData')).userProfile.lastActive as number;
  const before = await lastActive();
  assert.ok(before < world.now - 30 * 86_400_000);
  await ask(world, 'away', 'UpdateTimeZone', { input: { timeZone: 'Asia/Tokyo' } });
  await ask(world, 'away', 'SaveDevicePushToken', { input: { androidToken: 'token' } });
  assert.equal(await lastActive(), before);
  await ask(world, 'away', 'UpdateCountdownSettings', { input: { countdownTime: 5 } });
  assert.ok((await lastActive()) >= world.now);
});

test('whoever looks in, or runs with a watch and never does, is not away', async () => {
  const config = { uploadSeconds: 0, tokenSeconds: 400 * 86_400 };
  const world = await newWorld({ now: '2027-03-01T07:00:00Z', config });
  const turnTo = (day: string) => post(`${world.address}/dev/clock`, { set: `${day}T07:00:00Z` });
  const lastDay = async (name: string) =>
    new Date((await ask(world, name, 'GetTodayHomeData')).userProfile.lastActive).toISOString().slice(0, 10);

  for (const day of ['2027-03-20', '2027-04-10']) {
    await turnTo(day);
    assert.equal(await lastDay('new'), day);
  }
  const startDate = Date.parse('2027-04-08T17:00:00Z');
  const summary = { startTimestamp: startDate, totalTime: 1_800_000, distance: 5000 };
  const workout = { id: 'run', type: 'RUN', recordType: 'PHONE', summary, laps: [] };
  const headers = { authorization: `Bearer ${world.accounts.miles!.idToken}` };
  await post(`${world.address}/rodWorkoutUpload`, { workout }, headers);
  await turnTo('2027-05-08');
  assert.deepEqual([await lastDay('miles'), await lastDay('ana')], ['2027-05-08', '2027-02-28']);
});

test('after a change of address only the new one signs in, and a deleted account is gone at once', async () => {
  const world = await newWorld();
  const signIn = async (USERNAME: string) => {
    const input = { AuthFlow: 'USER_PASSWORD_AUTH', AuthParameters: { USERNAME, PASSWORD: 'Running1' } };
    return (
      await post(`${world.address}/identity`, input, {
        'X-Amz-Target': 'AWSCognitoIdentityProviderService.InitiateAuth',
      })
    ).status;
  };
  const change = async (email: string) => (await ask(world, 'ana', 'UpdateEmail', { input: { email } })).updateEmail;
  assert.equal((await change('miles@example.com')).code, 'EMAIL_ALREADY_EXISTS');
  assert.equal((await change('nonsense')).code, 'INVALID_EMAIL');
  assert.equal((await change('Anna@Example.com')).email, 'anna@example.com');
  assert.deepEqual([await signIn('ana@example.com'), await signIn('anna@example.com')], [400, 200]);

  const feedOf = async (name: string) =>
    (await ask(world, name, 'GetCommunityFeed', { pagination: { limit: 500 } })).getCommunityFeed.posts;
  const { id: parentId } = (await feedOf('miles')).find(
    ({ author }: { author: { id: string } }) => author.id === world.accounts.ana!.id,
  );
  const comment = await ask(world, 'miles', 'CreateComment', { input: { parentId, content: 'Well run' } });
  await post(`${world.address}/dev/act`, { like: comment.createCommunityComment.id });

  await ask(world, 'ana', 'DeleteUserAccount');
  await assert.rejects(ask(world, 'ana', 'GetUserInfo'), /not valid/);
  assert.equal(await signIn('anna@example.com'), 400);
  assert.ok(
    (await feedOf('miles')).every(({ author }: { author: { id: string } }) => author.id !== world.accounts.ana!.id),
  );
  // What others had written below her posts is gone with them.
  const { getNotifications } = await ask(world, 'miles', 'GetNotifications', { input: { pagination: { limit: 50 } } });
  assert.ok(getNotifications.notifications.every(({ parentContent }: { parentContent: unknown }) => parentContent));
});
