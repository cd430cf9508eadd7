import { turboModule } from '../support/nativeHalf';

turboModule('RNCWebViewModule');
