import { useWindowSize } from '@/platform/device/windowSize';

const NARROWEST_PHONE = 320;

/** The user has enlarged the page: less fits beside each other than on the smallest phone. */
export const useIsEnlarged = () => useWindowSize().width < NARROWEST_PHONE;
