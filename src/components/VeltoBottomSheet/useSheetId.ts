import { useState } from 'react';
import type { EAlert } from '../VeltoAlert/EAlert';

const STEP = 1000;
let count = 0;

/** Tabs stay mounted, so the same screen may stand in several: each of its sheets gets an id of its own. */
export const useSheetId = (sheet: EAlert): number => useState(() => sheet + ++count * STEP)[0];
