import { excuse } from '../support/complaints';

// The library gives its animation hooks the lists that browsers need, and phones ignore.
excuse(/Dependencies should only be used on the web/);
