import type { ServerData } from '@/server/operations/serverData';
import type { AnswerData, QueryOptions } from '@/server/requestOptions';
import { initialGraphAPI } from '@/store/graphAPI/state';
import type { RootState } from '@/store/state';

/** What an answer leaves in the store, given what is there already. */
export const mapAnswer = (
  { dataMapper }: QueryOptions,
  answer: AnswerData,
  stored: Partial<ServerData> = {},
): ServerData => {
  const data = { ...initialGraphAPI.data, ...stored };
  const state = { graphAPI: { ...initialGraphAPI, data } } as RootState;
  return { ...data, ...(dataMapper?.(state, answer) as Partial<ServerData>) };
};
