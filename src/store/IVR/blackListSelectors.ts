import { type CallHistoryEntry, IBlackWhiteListActive } from '@/server/operations/models';
import { CallContextType } from '@/texts/enums/callTypes';
import { IServices } from '@/texts/enums/services';
import { sipNumberCheck, toOnlyDigits, toSeven } from '@/texts/format';
import { getHasService } from '../product/selectors';
import type { RootState } from '../state';

export const getBlackListInfo = ({ graphAPI }: RootState) => graphAPI.data.blackWhiteListInfo?.black;

/** Which of the two lists is on. */
export const getBlackWhiteListActive = ({ graphAPI }: RootState) => graphAPI.data.blackWhiteListInfo?.active;

/** Whether calls of black-listed numbers are ended: the option is paid for, and the white list isn't on. */
export const getIsBlackListOn = (state: RootState): boolean =>
  getHasService(state, IServices.BW_LIST) && getBlackWhiteListActive(state) === IBlackWhiteListActive.black;

/** Whether the outside party of a call is black-listed. */
export const getIsBlocked = (state: RootState, call: CallHistoryEntry): boolean => {
  const { context_type, external_number } = call;
  if (context_type === CallContextType.INTERNAL || !external_number || !getIsBlackListOn(state)) return false;
  const key = sipNumberCheck(external_number) ? external_number : toSeven(toOnlyDigits(external_number));
  return Boolean(getBlackListInfo(state)?.objectNumbers?.[key]);
};
