import type { RootState } from '../state';

/** Which pushes this device gets. */
export const getSettings = ({ graphAPI }: RootState) => graphAPI.data.settings;
