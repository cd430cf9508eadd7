import assert from 'node:assert/strict';
import { mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { test } from 'node:test';

import type { Context } from '../context.ts';
import { changeLogin, loginOf, signUp } from '../identity/logins.ts';
import { activeOrder } from '../order/orders.ts';
import { fillWorld } from '../sample/index.ts';
import { accountId } from '../sample/people.ts';
import { startTestServer } from '../testing/index.ts';
import { Worlds } from './worlds.ts';

const { newWorld, ask, post, worlds } = await startTestServer();

test('worlds keep to themselves and refuse the tokens of others', async () => {
  const [here, there] = [await newWorld(), await newWorld()];
  await ask(here, 'ana', 'UpdateActiveBetaFeatures', { input: { enabled: true } });
  assert.equal((await ask(here, 'ana', 'GetActiveBetaFeatures')).userProfile.isKelvoLabsUser, true);
  assert.equal((await ask(there, 'ana', 'GetActiveBetaFeatures')).userProfile.isKelvoLabsUser, false);
  await assert.rejects(ask({ ...there, accounts: here.accounts }, 'ana', 'GetUserInfo'), /expired or is not valid/);
});

test('a test gets runners as it wants them, at its own time', async () => {
  const world = await newWorld({
    now: '2027-03-10T12:00:00Z',
    config: { tokenSeconds: 7 * 86_400 },
    accounts: { ana: { activeWeek: 5 }, zoe: { like: 'couch', profile: { unitOfMeasurementV2: 'MILES' } } },
  });
  assert.equal((await ask(world, 'ana', 'GetPlanOverview')).getActiveOrderV2.plan.activeWeekIndex, 4);
  const zoe = await ask(world, 'zoe', 'GetPlanOverview');
  assert.equal(zoe.getActiveOrderV2.planId, 'NEW_TO_RUNNING');
  assert.equal(zoe.userProfile.unitOfMeasurementV2, 'MILES');

  await post(`${world.address}/dev/clock`, { set: '2027-03-11T08:00:00Z', frozen: true });
  await ask(world, 'zoe', 'UpdateUserLastActiveV2');
  const { lastActive } = (await ask(world, 'zoe', 'GetTodayHomeData')).userProfile;
  assert.equal(lastActive, Date.parse('2027-03-11T08:00:00Z'));
});

test('faults spoil only the answers they are meant for, before or after the work', async () => {
  const world = await newWorld();
  const enable = () => ask(world, 'ana', 'UpdateActiveBetaFeatures', { input: { enabled: true } });
  const fault = (body: object) => post(`${world.address}/dev/faults`, body);

  await fault({ operation: 'UpdateActiveBetaFeatures', account: 'miles', error: 'Not for Ana' });
  await enable();
  await fault({ operation: 'UpdateActiveBetaFeatures', account: 'ana', times: 2, error: 'Broken' });
  await assert.rejects(enable, /Broken/);
  await assert.rejects(enable, /Broken/);
  await enable();

  await fault({ operation: 'UpdateCommunitySettings', after: true, drop: true });
  await assert.rejects(ask(world, 'ana', 'UpdateCommunitySettings', { input: { hideShareYourRun: true } }));
  assert.equal((await ask(world, 'ana', 'GetCommunitySettings')).userProfile.community.settings.hideShareYourRun, true);

  await fault({ operation: 'UpdateParameters', refusal: 'UpdateOrderTimeLimit' });
  const { updateParameters } = await ask(world, 'ana', 'UpdateParameters', { input: { terrain: 'Hilly' } });
  assert.equal(updateParameters.__typename, 'UpdateOrderTimeLimit');
});

test('the main world renews its ready-made accounts each day and keeps people who signed up', ({ mock }) => {
  const folder = mkdtempSync(join(tmpdir(), 'worlds-'));
  mock.timers.enable({ apis: ['Date'], now: Date.parse('2027-03-10T09:00:00Z') });
  const first = new Worlds(folder, fillWorld);
  const main = first.openMain();
  signUp(main.context(''), { email: 'zoe@example.com', password: 'Running1' });
  const ana = loginOf(main.context(''), 'ana@example.com')!.id;
  const startOf = (world: typeof main) => activeOrder({ ...world.context(''), runner: ana })!.answers.planStartDate;
  assert.equal(startOf(main), '2027-02-22');
  first.close();

  mock.timers.setTime(Date.parse('2027-03-15T09:00:00Z'));
  const second = new Worlds(folder, fillWorld);
  const renewed = second.openMain();
  assert.equal(startOf(renewed), '2027-03-01');
  assert.ok(loginOf(renewed.context(''), 'zoe@example.com'));
  second.close();
  rmSync(folder, { recursive: true });
});

test('changed sample data shows at the next start; without a change, what was done in the main world stays', () => {
  const folder = mkdtempSync(join(tmpdir(), 'worlds-'));
  const rename = (context: Context, name: string) => changeLogin(context, accountId('ana'), { name });
  const nameAfterStart = (fill: (context: Context) => void) => {
    const started = new Worlds(folder, fill);
    const context = started.openMain().context('');
    const { name } = loginOf(context, 'ana@example.com')!;
    rename(context, 'By hand');
    started.close();
    return name;
  };
  const changed = (context: Context) => {
    fillWorld(context);
    rename(context, 'Anna');
  };
  // Left by a backend that was killed.
  writeFileSync(join(folder, 'draft-0.sqlite'), 'Half a world');
  assert.deepEqual([fillWorld, fillWorld, changed].map(nameAfterStart), ['Ana', 'By hand', 'Anna']);
  assert.deepEqual(readdirSync(folder).toSorted(), ['keys.json', 'main.sqlite']);
  rmSync(folder, { recursive: true });
});

test('a damaged file of people’s own accounts is named, and left as it is', () => {
  const folder = mkdtempSync(join(tmpdir(), 'worlds-'));
  const file = join(folder, 'main.sqlite');
  const first = new Worlds(folder, fillWorld);
  first.openMain();
  first.close();
  const whole = readFileSync(file);
  const torn = Buffer.from(whole).fill('x', whole.length / 2, whole.length / 2 + 50_000);
  for (const damaged of [torn, whole.subarray(0, whole.length / 2), Buffer.from('Not a database. '.repeat(1000))]) {
    writeFileSync(file, damaged);
    const second = new Worlds(folder, fillWorld);
    assert.throws(() => second.openMain(), { message: /main\.sqlite is damaged: delete it/ });
    second.close();
    assert.deepEqual(readFileSync(file), damaged);
  }
  rmSync(folder, { recursive: true });
});

test('a world keeps its state however many are made after it', async () => {
  const world = await newWorld();
  await ask(world, 'ana', 'UpdateActiveBetaFeatures', { input: { enabled: true } });
  for (let i = 0; i < 70; i++) worlds.create();
  assert.equal((await ask(world, 'ana', 'GetActiveBetaFeatures')).userProfile.isKelvoLabsUser, true);
});
