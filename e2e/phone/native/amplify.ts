import { turboModule } from '../support/nativeHalf';

turboModule('AmplifyRTNCore');
