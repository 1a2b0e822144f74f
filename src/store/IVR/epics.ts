/*
 * Turns the IVR actions into requests. Loads go through `sendLatest`, as does adding a scheme,
 * while removals, deletions and activations go through `sendEach`, so that one doesn't cancel
 * another. Edits use `sendOver`: `reading` fetches the present state, `find` picks the record out
 * of it, and `toChange` makes the request from that record, so a colleague's changes to other
 * parts survive. Adding a black-list number also reads first, but only to check which list is in
 * force.
 */
import { combineEpics } from 'redux-observable';
import { ILoaderName, Loader } from '@/server/loaders';
import {
  type BlackListNumber,
  type BlackWhiteListInfo,
  type FwdSchema,
  IBlackWhiteListActive,
  type IncomingLine,
  type IVRNode,
  type LineGroup,
} from '@/server/operations/models';
import {
  activateSchemeQueryOptions,
  addIVRSchemeQueryOptions,
  addNumberToBlackWhiteListQueryOptions,
  deleteIVRSchemeQueryOptions,
  editIVRSchemeQueryOptions,
  fwdSchemasOptions,
  incomingLinesQueryOptions,
  loadBlackListQueryOptions,
  loadIVRSchemeQuery,
  loadIVRSchemeQueryOptions,
  numberDescUpdateQueryOptions,
  regionsQueryOptions,
  removeNumberFromBlackListQueryOptions,
  setAllowUnknownNumberQueryOptions,
  updateNumberToBlackWhiteListQueryOptions,
  widgetsQueryOptions,
} from '@/server/operations/queryBuilderIndex';
import type { ServerData } from '@/server/operations/serverData';
import type { AnswerData } from '@/server/requestOptions';
import texts from '@/texts/catalogue';
import { IVRActions } from '../actionTypeIndex';
import { aboutProduct } from '../product/aboutProduct';
import { ofChosenProduct } from '../product/ofChosenProduct';
import { fields, isSame } from '../requests/layOver';
import { readFirst } from '../requests/readFirst';
import { sendEach, sendLatest } from '../requests/requestEpics';
import { sendOver, toSave } from '../requests/saveOver';
import { layOverScheme, type StoredScheme } from './layOverScheme';
import {
  isSchemeUnavailableToShow,
  SCHEME_TOO_COMPLEX,
  type SchemeRecord,
  toSchemeBlocks,
} from './schemeBlocks';

const getFwdSchemasEpic = sendLatest(IVRActions.GetFwdSchemas, ({ payload }) =>
  fwdSchemasOptions(payload.productId),
);

/** The request names the black list, and would put it in force in place of a white one. */
const setAllowUnknownNumberEpic = sendOver(IVRActions.SetAllowUnknownNumberStart, ({ payload }) => ({
  loader: payload.loader,
  isTouched: true,
  reading: loadBlackListQueryOptions(payload),
  find: ({ blackWhiteListInfo }: { blackWhiteListInfo?: BlackWhiteListInfo }) => blackWhiteListInfo,
  // Answering undefined means that there is nothing to send. `isStored` tells that the server has
  // the wanted value already; without a black list in the answer it is false, since undefined
  // equals neither true nor false.
  toChange: ({ active, black }: BlackWhiteListInfo) =>
    active === IBlackWhiteListActive.white
      ? undefined
      : {
          ...setAllowUnknownNumberQueryOptions(payload),
          isStored: black?.allow_unknown_number === payload.allowUnknownNumber,
        },
}));

/** While the white list is in force, nobody would be blocked. */
const addNumberToBlackListEpic = readFirst(IVRActions.AddNumberToBlackListStart, ({ payload }) => ({
  loader: payload.loader,
  reading: loadBlackListQueryOptions(payload),
  // Only a white list reported as active holds the number back. If the answer has no list
  // information, undefined differs from `white` and the number is sent.
  isAsSeen: ({ blackWhiteListInfo }: Partial<ServerData>) =>
    blackWhiteListInfo?.active !== IBlackWhiteListActive.white,
  toRequest: () => addNumberToBlackWhiteListQueryOptions(payload),
}));

const updateNumberToBlackListEpic = sendOver(IVRActions.UpdateNumberToBlackListStart, ({ payload }) => {
  const { opened, number, comment, numberId, loader } = payload;
  return {
    loader,
    isTouched: !isSame(opened, { number, comment }),
    reading: loadBlackListQueryOptions(payload),
    // Searched by id, as the number may have been edited here or by a colleague. The result is
    // undefined if the entry has left the list.
    find: ({ blackWhiteListInfo }: { blackWhiteListInfo?: BlackWhiteListInfo }) =>
      blackWhiteListInfo?.black?.list_numbers?.find((entry) => entry.number_id === numberId),
    // The form holds texts, so a missing number or comment is read as ''; otherwise null and an
    // empty field would pass for a difference.
    toChange: ({ number: storedNumber, comment: storedComment }: BlackListNumber) => {
      const stored = { number: storedNumber ?? '', comment: storedComment ?? '' };
      // Merges field by field. Opened with number 1 and comment a, edited to comment b, while the
      // server now has number 2 and comment a: the result is number 2, comment b. It is spread
      // after the payload to replace the form's values there, while the id and type stay.
      return toSave(fields<typeof stored>()(opened, { number, comment }, stored), stored, (entry) =>
        updateNumberToBlackWhiteListQueryOptions({ ...payload, ...entry }),
      );
    },
  };
});

/** Several can be on their way, and each has to leave the list that is shown. */
const removeNumberFromBlackListEpic = sendEach(IVRActions.RemoveNumberFromBlackListStart, ({ payload }) =>
  removeNumberFromBlackListQueryOptions(payload),
);

const loadBlackListEpic = sendLatest(IVRActions.LoadBlackListStart, ({ payload }) =>
  loadBlackListQueryOptions(payload),
);

const loadIncomeLinesEpic = sendLatest(IVRActions.LoadIncomeLinesStart, ({ payload }) =>
  incomingLinesQueryOptions(payload),
);

const loadRegionsEpic = sendLatest(IVRActions.LoadRegionsStart, ({ payload }) =>
  regionsQueryOptions(payload.productId),
);

const loadWidgetsEpic = sendLatest(IVRActions.LoadWidgetsStart, ({ payload }) =>
  widgetsQueryOptions(payload.productId),
);

/**
 * Nothing is read beforehand: the payload names the scheme and profile outright, so there is no
 * older state to merge with.
 */
const activateSchemeEpic = sendEach(
  IVRActions.ActivateFwdSchemaStart,
  ({ payload: { schemaId, profileId, productId, loader } }) =>
    activateSchemeQueryOptions(schemaId, profileId, productId, loader),
);

const updateNumberDescEpic = sendOver(
  IVRActions.NumberDescUpdateStart,
  ({ payload: { abonentId, description, regionId, productId } }, state) =>
    aboutProduct(state, (chosenId) => {
      // A product given in the action wins over the chosen one. The reading and the request must
      // both use this id, or the comment would be compared with lines of another product.
      const ownId = productId ?? chosenId;
      const toRequest = (text: string) => numberDescUpdateQueryOptions(ownId, abonentId, text, regionId);
      return {
        loader: new Loader(ILoaderName.NumberDescUpdate),
        isTouched: true,
        reading: incomingLinesQueryOptions({ productId: ownId }),
        // Lines come grouped by region, so the groups are flattened before the search.
        find: ({ incomingLines }: { incomingLines: LineGroup<IncomingLine>[] }) =>
          incomingLines.flatMap(({ data }) => data).find(({ abonent_id }) => abonent_id === abonentId),
        // The action doesn't say what the comment was before, so the new text replaces whatever is
        // stored; a missing comment counts as ''.
        toChange: ({ number_desc }: IncomingLine) => toSave(description, number_desc ?? '', toRequest),
      };
    }),
);

const addIVRSchemeEpic = sendLatest(IVRActions.AddIVRSchemeStart, ({ payload }) =>
  addIVRSchemeQueryOptions(payload),
);

/**
 * The answers of both readings together: the list gives the scheme's name, the second query its
 * blocks.
 */
interface SchemeReading {
  fwdSchemas: FwdSchema[];
  scheme?: { ivr?: IVRNode[] | null } | null;
}

/**
 * The name and the blocks come from separate queries, so two readings are needed before the edit
 * can be laid over the stored scheme.
 */
const editIVRSchemeEpic = sendOver(IVRActions.EditIVRSchemeStart, ({ payload }) => {
  const { opened, name, data, schemeId, productId, loader } = payload;
  const toRequest = (scheme: SchemeRecord) => editIVRSchemeQueryOptions({ ...payload, ...scheme });
  return {
    loader,
    isTouched: !isSame(opened, { name, data }),
    reading: [
      fwdSchemasOptions(productId),
      {
        query: loadIVRSchemeQuery(productId, schemeId),
        // Puts the blocks under `scheme`, where `find` looks for them beside `fwdSchemas`.
        dataMapper: (_state: unknown, { fwdSchemaItems }: AnswerData) => ({ scheme: fwdSchemaItems?.schema }),
      },
    ],
    // A scheme that is no longer listed gives undefined. One that is listed but came without its
    // content throws, because taking it for an empty scheme would merge the edit with nothing.
    // Content whose `ivr` is null is an empty scheme and passes as no blocks.
    find: ({ fwdSchemas, scheme }: SchemeReading) => {
      const known = fwdSchemas.find(({ id }) => id === schemeId);
      if (known && !scheme) throw texts.api.mainError;
      return known && { name: known.name, nodes: scheme?.ivr ?? [] };
    },
    // The check for complexity comes first and looks at the fresh blocks: `toSchemeBlocks` keeps
    // only schedule and items, so anything else set meanwhile would be lost in the save.
    toChange: (stored: StoredScheme) => {
      if (isSchemeUnavailableToShow(stored.nodes)) throw SCHEME_TOO_COMPLEX;
      const laid = layOverScheme(opened, { name, data }, stored);
      const change = toSave(laid, { name: stored.name, data: toSchemeBlocks(stored.nodes) }, toRequest);
      // If the merged scheme equals the stored one, for instance after an earlier try whose answer
      // was lost, nothing is sent.
      return change.isStored ? undefined : change;
    },
  };
});

/** The editor saves what the store holds, so a late answer must not put another scheme there. */
const loadIVRSchemeEpic = sendLatest(IVRActions.LoadIVRSchemeStart, ({ payload }) =>
  loadIVRSchemeQueryOptions(payload),
);

const deleteIVRSchemeEpic = sendEach(IVRActions.DeleteIVRSchema, ({ payload }) =>
  deleteIVRSchemeQueryOptions(payload),
);

/**
 * An epic has to be listed here to run. The loads stand inside `ofChosenProduct`; the epics that
 * change something stay outside it.
 */
export const IVREpics = combineEpics(
  setAllowUnknownNumberEpic,
  addNumberToBlackListEpic,
  updateNumberToBlackListEpic,
  removeNumberFromBlackListEpic,
  activateSchemeEpic,
  updateNumberDescEpic,
  addIVRSchemeEpic,
  editIVRSchemeEpic,
  deleteIVRSchemeEpic,
  ofChosenProduct(
    getFwdSchemasEpic,
    loadBlackListEpic,
    loadIncomeLinesEpic,
    loadRegionsEpic,
    loadWidgetsEpic,
    loadIVRSchemeEpic,
  ),
);
