/*
 * Hands testKit the pattern for names beginning with A to C.
 */
import { testKit } from './support/testKit';

testKit(/^[A-C]/);
