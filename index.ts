// Fetches the screens' files, and in development brings changes into the open page.
import 'expo';
import { AppRegistry, LogBox, Platform } from 'react-native';
import { getApp } from '@/app/App';
import rootNames from './config/rootNames.json';

const name = Platform.OS === 'ios' ? rootNames.ios : rootNames.android;

LogBox.ignoreAllLogs();
AppRegistry.registerComponent(name, getApp);
if (Platform.OS === 'web') {
  AppRegistry.runApplication(name, { rootTag: document.getElementById('root') });
}
