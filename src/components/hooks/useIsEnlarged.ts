import { useWindowDimensions } from 'react-native';
import { useWindowSize } from '@/platform/device/windowSize';

const NARROWEST_PHONE = 320;

/** The user has enlarged the page or the system's texts: less fits beside each other than on the smallest phone. */
export const useIsEnlarged = () => {
  const { fontScale } = useWindowDimensions();
  return useWindowSize().width / fontScale < NARROWEST_PHONE;
};
