import { testScreens } from '../support/screens';

testScreens(1);
