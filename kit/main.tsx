/*
 * Starts the kit in a browser: it prepares alerts, the look of the page and the keys of choices,
 * then draws `Kit` with the hosts of alerts, dialogs and toasts beside it, under one store.
 */
import { createRoot } from 'react-dom/client';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { DialogHost } from '@/components/DialogHost';
import { ToastService } from '@/components/ToastService';
import { EGeneralColors } from '@/components/theme';
import { VeltoAlertManager, VeltoAlerts } from '@/components/VeltoAlert';
import { setPageLook } from '@/platform/drawing/pageLook';
import { answerChoiceKeys } from '@/platform/presses/choiceKeys';
import { store } from '@/store/root/store';
import { Kit } from './Kit';

// The imports have already run the top level of the sections by now, so a section should add its
// alerts from a press or an effect, not while it loads.
VeltoAlertManager.setStore(store);
setPageLook(EGeneralColors.primary);
answerChoiceKeys();

const root = document.getElementById('root');
if (root) {
  createRoot(root).render(
    <Provider store={store}>
      <SafeAreaProvider>
        <Kit />
      </SafeAreaProvider>
      <VeltoAlerts />
      <DialogHost />
      {ToastService.getInstance().init()}
    </Provider>,
  );
}
