/*
 * Starts the shared second-visit tests with part 3 of 4.
 */
import { testSecondVisits } from '../../../host/testing/secondVisits';

testSecondVisits(3, 4);
