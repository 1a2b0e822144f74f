import { BackHandler } from 'react-native';

/** Returns true when it has dealt with the press; the newest handler is asked first. */
export type BackButtonHandler = () => boolean;

export const addBackButtonHandler = (handler: BackButtonHandler): (() => void) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
};

/** On a phone the navigator hears the button by itself. */
export const offerBackSteps = (_count: number, _stepBack: () => boolean) => {};
