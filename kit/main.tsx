import { createRoot } from 'react-dom/client';
import { Provider } from 'react-redux';
import { DialogHost } from '@/components/DialogHost';
import { store } from '@/store/store';
import { Kit } from './Kit';

const root = document.getElementById('root');
if (root) {
  createRoot(root).render(
    <Provider store={store}>
      <Kit />
      <DialogHost />
    </Provider>,
  );
}
