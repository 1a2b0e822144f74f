import { BackHandler } from 'react-native';

/** Returns true when it has dealt with the press; the newest handler is asked first. */
export type BackButtonHandler = () => boolean;

export const addBackButtonHandler = (handler: BackButtonHandler): (() => void) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
};

/** Who answers a press that no screen wants. */
export const answerBackButton = addBackButtonHandler;

/** A phone's button is there whether it leads anywhere or not. */
export const offerBackSteps = (_count: number) => {};
