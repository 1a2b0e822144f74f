/*
 * Holds three independent flags for drawing a graph as a pie, all set at first, and the number of
 * the chosen time tab, starting at 0. The reducers assign to a draft, from which Redux Toolkit
 * makes the next state.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** How the analytics cards draw their reports. */
export const baLiteSlice = createSlice({
  name: 'baLite',
  initialState: {
    selectedQualityGraphType: { isPieChart: true },
    selectedRecallsGraphType: { isPieChart: true },
    selectedReasonsMissedCallsGraphType: { isPieChart: true },
    selectedTimeTab: 0,
  },
  reducers: {
    setQualityGraphTypePie: (state, { payload }: PayloadAction<boolean>) => {
      state.selectedQualityGraphType.isPieChart = payload;
    },
    setRecallsGraphTypePie: (state, { payload }: PayloadAction<boolean>) => {
      state.selectedRecallsGraphType.isPieChart = payload;
    },
    setReasonsMissedCallsTypePie: (state, { payload }: PayloadAction<boolean>) => {
      state.selectedReasonsMissedCallsGraphType.isPieChart = payload;
    },
    // Takes the number as given, without checking that such a tab exists.
    setTimeTab: (state, { payload }: PayloadAction<number>) => {
      state.selectedTimeTab = payload;
    },
  },
});

export const { setQualityGraphTypePie, setRecallsGraphTypePie, setReasonsMissedCallsTypePie, setTimeTab } =
  baLiteSlice.actions;
