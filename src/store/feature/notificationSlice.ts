/*
 * Holds whether notifications come with sound, off at first.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

export const notificationSlice = createSlice({
  name: 'notifications',
  initialState: { notifications_with_sound: false },
  reducers: {
    // Sets the given value rather than flipping the current one.
    toggleNotificationSound: (state, { payload }: PayloadAction<boolean>) => {
      state.notifications_with_sound = payload;
    },
  },
});

export const { toggleNotificationSound } = notificationSlice.actions;
