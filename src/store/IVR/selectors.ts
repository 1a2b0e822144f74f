/*
 * Reads lines, regions and schemes for the IVR screens out of `graphAPI.data`. Selectors that
 * build a new array or map use `createSelector`, so the result stays the same object until its
 * input changes and doesn't cause needless renders. Request states are looked up apart from the
 * data, by loader name.
 */
import { createSelector } from '@reduxjs/toolkit';
import { ILoaderName } from '@/server/loaders';
import type { IVRNode } from '@/server/operations/models';
import { selectRequestState } from '../graphAPI/loaderSelectors';
import type { RootState } from '../state';
import { completeScheme } from './schemeBlocks';

export const getIncomingLines = ({ graphAPI }: RootState) => graphAPI.data.incomingLines;

export const getWidgetLines = ({ graphAPI }: RootState) => graphAPI.data.widgetsLines;

/** The numbers by region, then the widgets of sites. */
export const getIncomingAndWidgetLines = createSelector(
  [getIncomingLines, getWidgetLines],
  (lines, widgets) => [...lines, ...widgets],
);

export const getIncomingLinesRequestState = selectRequestState(ILoaderName.IVRIncomingLines);

/** Where a number can be bought. */
export const getRegions = ({ graphAPI }: RootState) => graphAPI.data.regions;

export const getRegionsRequestState = selectRequestState(ILoaderName.Regions);

/**
 * Undefined as long as the state holds no answer to an update.
 */
export const getNumberDescUpdateStatus = ({ graphAPI }: RootState) => graphAPI.data.numberDescUpdate?.status;

/**
 * Matches the loader that the epic for number comments creates itself under this name.
 */
export const getNumberDescUpdateRequestState = selectRequestState(ILoaderName.NumberDescUpdate);

export const getSchemas = ({ graphAPI }: RootState) => graphAPI.data.fwdSchemas;

/**
 * Undefined, not 0, if there is no list, which sets that apart from an empty one.
 */
export const getSchemasCount = (state: RootState) => getSchemas(state)?.length;

export const getSchemasRequestState = selectRequestState(ILoaderName.IVRSchemes);

/** The blocks of the opened scheme by position, the last of them for any other time. */
export const getSchemaMap = createSelector(
  [({ graphAPI }: RootState) => graphAPI.data.IVRSchemeData],
  (blocks): ReadonlyMap<number, IVRNode> => new Map(completeScheme(blocks ?? []).entries()),
);
