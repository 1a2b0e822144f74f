import { RefreshControl as SystemControl } from 'react-native';
import type { RefreshControlProps } from './RefreshControl.types';

/** Pulling a scroll view down, the system's way. */
export const RefreshControl = ({ label: _, color, ...props }: RefreshControlProps) => (
  <SystemControl {...props} colors={[color]} tintColor={color} />
);
