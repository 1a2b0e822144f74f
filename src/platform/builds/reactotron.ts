import AsyncStorage from '@react-native-async-storage/async-storage';
import Reactotron from 'reactotron-react-native';
import { reactotronRedux } from 'reactotron-redux';
import type { StoreEnhancer } from 'redux';

/**
 * Shows requests, kept values, actions and the state to the inspector that a developer has open. What it gets
 * passes `mask` first: others may see that screen.
 */
export function connectReactotron(mask: (message: string) => string): StoreEnhancer {
  const createSocket = (address: string) => {
    const socket = new WebSocket(address);
    const send = socket.send.bind(socket);
    socket.send = (message) => send(typeof message === 'string' ? mask(message) : message);
    return socket;
  };
  return Reactotron.setAsyncStorageHandler(AsyncStorage)
    .configure({ name: 'Velto zerede mobile', createSocket })
    .useReactNative({
      networking: { ignoreUrls: /symbolicate/ },
      errors: false,
      log: false,
      editor: false,
      overlay: false,
      storybook: false,
      devTools: false,
    })
    .use(reactotronRedux())
    .connect()
    .createEnhancer();
}
