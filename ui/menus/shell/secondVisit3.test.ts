/*
 * Starts the shared second-visit tests with part 2 of 4.
 */
import { testSecondVisits } from '../../../host/testing/secondVisits';

testSecondVisits(2, 4);
