import type { RootState } from '../state';

export const getBlackListInfo = ({ graphAPI }: RootState) => graphAPI.data.blackWhiteListInfo?.black;

/** Which of the two lists is on. */
export const getBlackWhiteListActive = ({ graphAPI }: RootState) => graphAPI.data.blackWhiteListInfo?.active;
