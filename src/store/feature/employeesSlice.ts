/*
 * Keeps the search phrase as typed, neither trimmed nor changed in case. An empty string stands
 * for no search, both at first and after clearing.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** What the Employees tab searches for. */
export const employeesSlice = createSlice({
  name: 'employees',
  initialState: { searchPhrase: '' },
  reducers: {
    setSearchPhrase: (state, { payload }: PayloadAction<string>) => {
      state.searchPhrase = payload;
    },
    clearSearchPhrase: (state) => {
      state.searchPhrase = '';
    },
  },
});

export const { setSearchPhrase, clearSearchPhrase } = employeesSlice.actions;
