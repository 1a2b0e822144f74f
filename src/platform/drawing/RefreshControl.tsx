import { Platform, RefreshControl as SystemControl } from 'react-native';
import type { RefreshControlProps } from './RefreshControl.types';

/** Pulling a scroll view down, the system's way. */
export const RefreshControl = ({ isEnabled, label: _, color, ...props }: RefreshControlProps) =>
  // On iOS it can't be switched off, but there it lies beside the content and not around it.
  isEnabled || Platform.OS !== 'ios' ? (
    <SystemControl {...props} enabled={isEnabled} colors={[color]} tintColor={color} />
  ) : null;
