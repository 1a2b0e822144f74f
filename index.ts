import { AppRegistry, LogBox, Platform } from 'react-native';
import { getApp } from '@/app/App';

// Brings changes into the page while it is open.
if (__DEV__) require('expo');

const NAME = 'velto.ruv';
const IOS_NAME = 'ruv';

LogBox.ignoreAllLogs();
AppRegistry.registerComponent(Platform.OS === 'ios' ? IOS_NAME : NAME, getApp);
if (Platform.OS === 'web') {
  AppRegistry.runApplication(NAME, { rootTag: document.getElementById('root') });
}
