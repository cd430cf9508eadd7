import { whenKilled } from '../support/nativeHalf';

// Local builds have no address to report to, so its native half is never asked. Its open spans would outlive the app.
whenKilled(() => Reflect.deleteProperty(globalThis, '__SENTRY__'));
