/*
 * Holds one chosen period, a day at first.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { dateUnit } from '@/texts/DateUtil';

interface PeriodState {
  period?: dateUnit;
}

const initialState: PeriodState = { period: dateUnit.day };

/** The period chosen on the analytics screens. */
export const periodSlice = createSlice({
  name: 'period',
  initialState,
  reducers: {
    // An undefined payload is allowed and leaves no period chosen, so readers have to cope with
    // its absence.
    setPeriod: (state, { payload }: PayloadAction<dateUnit | undefined>) => {
      state.period = payload;
    },
  },
});

export const { setPeriod } = periodSlice.actions;
