// Before all that may need them.
import '@/platform/builds/standIns';
// Fetches the screens' files, and in development brings changes into the open page.
import 'expo';
import { AppRegistry, LogBox, Platform } from 'react-native';
import { getApp } from '@/app/App';
import { EGeneralColors } from '@/components/theme';
import { setPageLook } from '@/platform/drawing/pageLook';
import { answerChoiceKeys } from '@/platform/presses/choiceKeys';
import { holdSecondTaps } from '@/platform/presses/secondTap';
import rootNames from './config/rootNames.json';

const name = Platform.OS === 'ios' ? rootNames.ios : rootNames.android;

LogBox.ignoreAllLogs();
setPageLook(EGeneralColors.primary);
answerChoiceKeys();
holdSecondTaps();
AppRegistry.registerComponent(name, getApp);
if (Platform.OS === 'web') {
  AppRegistry.runApplication(name, { rootTag: document.getElementById('root') });
}
