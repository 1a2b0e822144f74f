import type { View } from 'react-native';

/**
 * A panel that a row of a list opens stands behind the whole list, which may have no end. For the keyboard it comes
 * right after that row, until the returned function is called.
 */
export type FollowRow = (panel: View) => () => void;
