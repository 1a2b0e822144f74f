export { CallsSegment, type CallsSegmentProps } from './CallsSegment';
export { SegmentFrame } from './SegmentFrame';
export {
  type SegmentButton,
  VeltoSegmentControl,
  type VeltoSegmentControlProps,
} from './VeltoSegmentControl';
export { VeltoSegmentedControlTab, type VeltoSegmentedControlTabProps } from './VeltoSegmentedControlTab';
