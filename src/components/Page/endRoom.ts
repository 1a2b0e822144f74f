import { createContext } from 'react';

/**
 * How high the system's strip is under which a page runs. What scrolls there leaves so much room after its last
 * row. Nothing in a dialog, above a tab bar, and where the page ends above the strip.
 */
export const EndRoom = createContext(0);
