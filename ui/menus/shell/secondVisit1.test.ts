/*
 * Starts the shared second-visit tests with part 0 of 4.
 */
import { testSecondVisits } from '../../../host/testing/secondVisits';

testSecondVisits(0, 4);
