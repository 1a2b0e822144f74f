import { useRef } from 'react';
import { View, type ViewProps } from 'react-native';
import { useOutsidePress } from '@/platform/presses/outsidePress';
import { useHandler } from '../hooks';

export interface OutsidePressProps extends ViewProps {
  /** A press has begun anywhere outside, and goes on to what lies there. */
  onOutsidePress: () => void;
  disabled?: boolean;
}

/** Closes what shouldn't stay open once the user turns to something else: a tooltip, a small menu. */
export function OutsidePress({ onOutsidePress, disabled = false, ...props }: OutsidePressProps) {
  const view = useRef<View>(null);
  useOutsidePress(view, useHandler(onOutsidePress), !disabled);
  return <View ref={view} collapsable={false} {...props} />;
}
