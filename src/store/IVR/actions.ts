/*
 * Builds the actions by which screens ask for a product's lines, schemes and black list to be
 * loaded or changed. A creator pairs a type from `IVRActions` with its payload, and `as const`
 * keeps that type literal, so an epic that matches on it knows the payload's shape. Payloads of
 * edits also carry `opened`, the state the form started from, which lets the epic lay the user's
 * changes over what the server holds by then. The two creators that add something are wrapped in
 * `sentOnce`.
 */
import type { Loader } from '@/server/loaders';
import type { IBlackListNumberType, IVRSchemeBlock } from '@/server/operations/models';
import { BaseActionCreator } from '../base/BaseActionCreator';
import type { ProductLoad } from '../base/payloads';
import { sentOnce } from '../requests/replay';
import type { SchemeRecord } from './schemeBlocks';

/**
 * Epics pick their actions by these strings, so two members with the same value would set off the
 * same epic.
 */
export enum IVRActions {
  GetFwdSchemas = 'GetFwdSchemas',
  ActivateFwdSchemaStart = 'ActivateFwdSchemaStart',
  ActivateFwdSchemaSuccess = 'ActivateFwdSchemaSuccess',
  LoadIncomeLinesStart = 'LoadIncomeLinesStart',
  StopLoadIncomeLines = 'StopLoadIncomeLines',
  LoadWidgetsStart = 'LoadWidgetsStart',
  StopLoadWidgets = 'StopLoadWidgets',
  LoadRegionsStart = 'LoadRegionsStart',
  StopLoadRegions = 'StopLoadRegions',
  NumberDescUpdateStart = 'NumberDescUpdateStart',
  NumberDescUpdateSuccess = 'NumberDescUpdateSuccess',
  LoadBlackListStart = 'LoadBlackListStart',
  AddNumberToBlackListStart = 'AddNumberToBlackListStart',
  UpdateNumberToBlackListStart = 'UpdateNumberToBlackListStart',
  RemoveNumberFromBlackListStart = 'RemoveNumberFromBlackListStart',
  RemoveNumberFromBlackListSuccess = 'RemoveNumberFromBlackListSuccess',
  SetAllowUnknownNumberStart = 'SetAllowUnknownNumberStart',
  AddIVRSchemeStart = 'AddIVRSchemeStart',
  EditIVRSchemeStart = 'EditIVRSchemeStart',
  ClearIVRSchemeStart = 'ClearIVRSchemeStart',
  LoadIVRSchemeStart = 'LoadIVRSchemeStart',
  DeleteIVRSchema = 'DeleteIVRSchema',
}

/**
 * A number that is being added has no `numberId` yet, hence the optional field; changes and
 * removals make it required.
 */
export interface BlackListRequest extends ProductLoad {
  number: string;
  numberId?: string;
  comment: string;
  type: IBlackListNumberType;
}

/**
 * The id is required because the epic looks the entry up in a freshly read list, and the number
 * itself may be what the user has changed.
 */
export interface BlackListChange extends BlackListRequest {
  numberId: string;
  /** What the form began with: only what differs from it is changed. */
  opened: Pick<BlackListRequest, 'number' | 'comment'>;
}

/**
 * The id tells which entry goes, so neither the number nor the comment is asked for.
 */
export type BlackListRemoval = Pick<BlackListRequest, 'productId' | 'loader' | 'type'> & { numberId: string };

/**
 * The order of `data` matters: the server knows blocks by their place alone.
 */
export interface IVRSchemeSubmitOptions extends ProductLoad {
  /** Absent for a new scheme. */
  schemeId?: string;
  name: string;
  data: readonly IVRSchemeBlock[];
}

/**
 * Unlike the blocks of a new scheme, these have an `id`, by which an edited block is matched with
 * the one it was when the editor opened.
 */
export interface SchemeChange extends ProductLoad, SchemeRecord {
  schemeId: string;
  /** What the editor began with: only what differs from it is changed. */
  opened: SchemeRecord;
}

/**
 * The creators are arrow functions held in fields and don't use `this`, so they can be passed on
 * without the instance.
 */
export class IVRActionCreator extends BaseActionCreator {
  getFwdSchemas = (productId: string) =>
    ({ type: IVRActions.GetFwdSchemas, payload: { productId } }) as const;
  /**
   * The loader travels with the request only; the success action names just the scheme, profile
   * and product.
   */
  activateFwdSchemaStart = (schemaId: string, profileId: string, productId: string, loader: Loader) =>
    ({
      type: IVRActions.ActivateFwdSchemaStart,
      payload: { schemaId, profileId, productId, loader },
    }) as const;
  activateFwdSchemaSuccess = (schemaId: string, profileId: string, productId: string) =>
    ({ type: IVRActions.ActivateFwdSchemaSuccess, payload: { schemaId, profileId, productId } }) as const;
  loadIncomeLinesStart = (productId: string, screen?: string) =>
    ({ type: IVRActions.LoadIncomeLinesStart, payload: { productId, screen } }) as const;
  stopLoadIncomeLines = () => ({ type: IVRActions.StopLoadIncomeLines }) as const;
  loadWidgetsStart = (productId: string) =>
    ({ type: IVRActions.LoadWidgetsStart, payload: { productId } }) as const;
  stopLoadWidgets = () => ({ type: IVRActions.StopLoadWidgets }) as const;
  loadRegionsStart = (productId: string) =>
    ({ type: IVRActions.LoadRegionsStart, payload: { productId } }) as const;
  stopLoadRegions = () => ({ type: IVRActions.StopLoadRegions }) as const;
  /** Of a number of the chosen product, unless another one is given. */
  numberDescUpdateStart = (abonentId: string, description: string, regionId: string, productId?: string) =>
    ({
      type: IVRActions.NumberDescUpdateStart,
      payload: { abonentId, description, regionId, productId },
    }) as const;
  numberDescUpdateSuccess = (abonentId: string, description: string, regionId: string) =>
    ({ type: IVRActions.NumberDescUpdateSuccess, payload: { abonentId, description, regionId } }) as const;
  loadBlackListStart = (payload: ProductLoad) => ({ type: IVRActions.LoadBlackListStart, payload }) as const;
  /**
   * An update is compared with the stored entry before it is sent, but the epic for an addition
   * makes no such comparison, so a repeated addition isn't recognised there.
   */
  addNumberToBlackListStart = sentOnce(
    IVRActions.AddNumberToBlackListStart,
    (payload: BlackListRequest) => payload,
  );
  /**
   * If number and comment both equal those in `opened`, the epic treats the form as untouched.
   */
  updateNumberToBlackListStart = (payload: BlackListChange) =>
    ({ type: IVRActions.UpdateNumberToBlackListStart, payload }) as const;
  removeNumberFromBlackListStart = (payload: BlackListRemoval) =>
    ({ type: IVRActions.RemoveNumberFromBlackListStart, payload }) as const;
  removeNumberFromBlackListSuccess = (payload: BlackListRemoval) =>
    ({ type: IVRActions.RemoveNumberFromBlackListSuccess, payload }) as const;
  /**
   * Carries no `opened`: the epic counts the switch as touched every time and compares the wanted
   * value with the stored one instead.
   */
  setAllowUnknownNumberStart = (payload: ProductLoad & { allowUnknownNumber: boolean }) =>
    ({ type: IVRActions.SetAllowUnknownNumberStart, payload }) as const;
  addIVRSchemeStart = sentOnce(IVRActions.AddIVRSchemeStart, (payload: IVRSchemeSubmitOptions) => payload);
  /**
   * `name` and `data` are the whole scheme as edited, not a difference; the epic works that out
   * from `opened`.
   */
  editIVRSchemeStart = (payload: SchemeChange) => ({ type: IVRActions.EditIVRSchemeStart, payload }) as const;
  clearIVRSchemeStart = () => ({ type: IVRActions.ClearIVRSchemeStart }) as const;
  /**
   * The key is `schemaId` here, but `schemeId` when a scheme is edited or deleted.
   */
  loadIVRSchemeStart = (payload: ProductLoad & { schemaId: string }) =>
    ({ type: IVRActions.LoadIVRSchemeStart, payload }) as const;
  deleteIVRSchema = (payload: { schemeId: string; productId: string }) =>
    ({ type: IVRActions.DeleteIVRSchema, payload }) as const;
}

export const IVRAC = new IVRActionCreator();
