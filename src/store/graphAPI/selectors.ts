/*
 * Reads the graphAPI slice from the root state, or just its data.
 */
import type { RootState } from '../state';

export const getGraphApi = ({ graphAPI }: RootState) => graphAPI;

export const getGraphApiData = ({ graphAPI }: RootState) => graphAPI.data;
