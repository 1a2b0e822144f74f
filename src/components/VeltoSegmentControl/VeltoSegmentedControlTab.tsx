/*
 * Passes everything on to SegmentFrame unchanged, except that onTabPress goes in under the name
 * onPress.
 */
import { SegmentFrame } from './SegmentFrame';

export interface VeltoSegmentedControlTabProps {
  values: readonly string[];
  selectedIndex: number;
  onTabPress: (index: number) => void;
  color?: string;
}

export const VeltoSegmentedControlTab = ({ onTabPress, ...props }: VeltoSegmentedControlTabProps) => (
  <SegmentFrame {...props} onPress={onTabPress} />
);
