import './engine';
import './worklets';

import { readdirSync } from 'node:fs';
import { join } from 'node:path';

import { takeComplaints } from './complaints';
import { forgetCalls } from './nativeHalf';

const halves = join(__dirname, '../native');
for (const file of readdirSync(halves)) require(join(halves, file));

// The app lives by real answers and timers, which come when they come.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });

// `npm test` keeps the machine busy, and a test may wait for too long. What is broken fails again.
if (process.env.TEST_CORES) jest.retryTimes(1, { logErrorsBeforeRetry: true });

afterEach(async () => {
  await require('./app').endTest();
  forgetCalls();
  const complaints = takeComplaints();
  if (complaints.length > 0) throw new Error(`On a phone:\n\n${complaints.join('\n\n')}`);
});
