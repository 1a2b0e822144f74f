import { combineEpics } from 'redux-observable';
import {
  activateSchemeQueryOptions,
  addIVRSchemeQueryOptions,
  addNumberToBlackWhiteListQueryOptions,
  deleteIVRSchemeQueryOptions,
  editIVRSchemeQueryOptions,
  fwdSchemasOptions,
  incomingLinesQueryOptions,
  loadBlackListQueryOptions,
  loadIVRSchemeQueryOptions,
  numberDescUpdateQueryOptions,
  regionsQueryOptions,
  removeNumberFromBlackListQueryOptions,
  setAllowUnknownNumberQueryOptions,
  updateNumberToBlackWhiteListQueryOptions,
  widgetsQueryOptions,
} from '@/server/operations/queryBuilderIndex';
import { IVRActions } from '../actionTypeIndex';
import { aboutProduct } from '../product/aboutProduct';
import { ofChosenProduct } from '../product/ofChosenProduct';
import { sendEach, sendLatest } from '../requests/requestEpics';
import { tellFailures } from '../requests/tellFailures';

const getFwdSchemasEpic = sendLatest(IVRActions.GetFwdSchemas, ({ payload }) =>
  fwdSchemasOptions(payload.productId),
);

const setAllowUnknownNumberEpic = sendLatest(IVRActions.SetAllowUnknownNumberStart, ({ payload }) =>
  setAllowUnknownNumberQueryOptions(payload),
);

const addNumberToBlackListEpic = sendLatest(IVRActions.AddNumberToBlackListStart, ({ payload }) =>
  addNumberToBlackWhiteListQueryOptions(payload),
);

const updateNumberToBlackListEpic = sendLatest(IVRActions.UpdateNumberToBlackListStart, ({ payload }) =>
  updateNumberToBlackWhiteListQueryOptions(payload),
);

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

const activateSchemeEpic = sendEach(
  IVRActions.ActivateFwdSchemaStart,
  ({ payload: { schemaId, profileId, productId, loader } }) =>
    activateSchemeQueryOptions(schemaId, profileId, productId, loader),
);

const updateNumberDescEpic = sendLatest(
  IVRActions.NumberDescUpdateStart,
  ({ payload: { abonentId, description, regionId, productId } }, state) =>
    aboutProduct(state, (chosenId) =>
      numberDescUpdateQueryOptions(productId ?? chosenId, abonentId, description, regionId),
    ),
);

const addIVRSchemeEpic = sendLatest(IVRActions.AddIVRSchemeStart, ({ payload }) =>
  addIVRSchemeQueryOptions(payload),
);

const editIVRSchemeEpic = sendEach(IVRActions.EditIVRSchemeStart, ({ payload }) =>
  editIVRSchemeQueryOptions(payload),
);

/** The editor saves what the store holds, so a late answer must not put another scheme there. */
const loadIVRSchemeEpic = sendLatest(IVRActions.LoadIVRSchemeStart, ({ payload }) =>
  loadIVRSchemeQueryOptions(payload),
);

const deleteIVRSchemeEpic = tellFailures(
  sendEach(IVRActions.DeleteIVRSchema, ({ payload }) => deleteIVRSchemeQueryOptions(payload)),
);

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
