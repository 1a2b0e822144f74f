import type { ViewProps } from 'react-native';

/** For the view around rows, tabs or buttons of which one is chosen. Phones choose by touch alone. */
export const choiceKeys: ViewProps = {};
