import 'expo';
// Gives libraries their source of random values, so it comes before them.
import '@/platform/random';
import '@/platform/network/fetch';

import './root';
