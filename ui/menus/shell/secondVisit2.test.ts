/*
 * Starts the shared second-visit tests with part 1 of 4.
 */
import { testSecondVisits } from '../../../host/testing/secondVisits';

testSecondVisits(1, 4);
