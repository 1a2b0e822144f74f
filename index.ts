// Fetches the screens' files, and in development brings changes into the open page.
import 'expo';
import { AppRegistry, LogBox, Platform } from 'react-native';
import { getApp } from '@/app/App';

const NAME = 'velto.ruv';
const IOS_NAME = 'ruv';

LogBox.ignoreAllLogs();
AppRegistry.registerComponent(Platform.OS === 'ios' ? IOS_NAME : NAME, getApp);
if (Platform.OS === 'web') {
  AppRegistry.runApplication(NAME, { rootTag: document.getElementById('root') });
}
