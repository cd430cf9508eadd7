import { testScreens } from '../support/screens';

testScreens(2);
