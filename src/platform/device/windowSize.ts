import { useWindowDimensions } from 'react-native';

/** The room that the application has now. `Device` knows only what it had at the start. */
export const useWindowSize = (): { width: number; height: number } => useWindowDimensions();
