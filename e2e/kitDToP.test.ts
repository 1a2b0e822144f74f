/*
 * Hands testKit the pattern for names beginning with D to P.
 */
import { testKit } from './support/testKit';

testKit(/^[D-P]/);
