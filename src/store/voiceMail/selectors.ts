import type { RootState } from '../state';

export const getVoiceMailList = ({ graphAPI }: RootState) =>
  graphAPI.data.voiceMailListData.voiceMailListResult?.data;

/** How the voice-mail box works. */
export const getVoiceSettings = ({ graphAPI }: RootState) => graphAPI.data.voiceMailSettings;
