import type { FollowRow } from './panelFocus.types';

/** On phones a finger or a screen reader finds the panel where it is seen. */
export const followRow: FollowRow = () => () => undefined;
