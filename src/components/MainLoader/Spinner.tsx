import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { LOADING } from '@/texts/spoken';

/** The platform's spinner, with a name for screen readers. */
export const Spinner = (props: ActivityIndicatorProps) => (
  <ActivityIndicator accessibilityLabel={LOADING} {...props} />
);
