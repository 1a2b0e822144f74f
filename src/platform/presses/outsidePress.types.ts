import type { RefObject } from 'react';
import type { View, ViewProps } from 'react-native';

/** Tells of each press that begins outside of a view, while switched on. */
export type UseOutsidePress = (
  view: RefObject<Pick<View, 'measure'> | null>,
  onPress: () => void,
  isOn?: boolean,
) => void;

/** What the view around the whole application needs for it. */
export type PressWatch = ViewProps;
