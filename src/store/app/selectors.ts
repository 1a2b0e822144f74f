import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '../state';

export const getPushNotificationEnableState = ({ app }: RootState) => app.pushNotificationEnableState;

export const getAppState = createSelector(
  [({ app }: RootState) => app.appState, ({ app }: RootState) => app.prevAppState],
  (appState, prevAppState) => ({ appState, prevAppState }),
);

/** The servers can't be reached: a panel with one button covers everything. */
export const getIsCutOff = ({ app, auth }: RootState) =>
  !app.internet || auth.checkTokenError || auth.updateTokenError;

/** Whether pushes play a sound. */
export const getNotificationState = ({ feature }: RootState) => feature.notification.notifications_with_sound;

/** The home screen asks how the user likes the application. */
export const getIsRatingAsked = ({ app }: RootState) => app.showRateAppControl;
