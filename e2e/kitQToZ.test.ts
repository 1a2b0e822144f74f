/*
 * Hands testKit the pattern for the remaining names, whatever they begin with.
 */
import { testKit } from './support/testKit';

testKit(/^[^A-P]/);
