import type { RootState } from '../state';

export const getVoiceMailList = ({ graphAPI }: RootState) =>
  graphAPI.data.voiceMailListData.voiceMailListResult?.data;

/** The last page is the one that brought nothing. */
export const getIsAllVoiceMailLoaded = ({ graphAPI }: RootState) =>
  !graphAPI.data.voiceMailListData.isLastNotEmpty;

/** How the voice-mail box works. */
export const getVoiceSettings = ({ graphAPI }: RootState) => graphAPI.data.voiceMailSettings;
