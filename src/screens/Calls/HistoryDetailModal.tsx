import { type ComponentType, useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { ToastService } from '@/components';
import { historyAC } from '@/store/actionCreatorIndex';
import { getHistoryPreview } from '@/store/selectorIndex';

/** Shows a missed call over whatever is open. Its parts are fetched with the first push that needs them. */
export function HistoryDetailModal() {
  const dispatch = useDispatch();
  const preview = useSelector(getHistoryPreview);
  const [Preview, setPreview] = useState<ComponentType>();
  const isNeeded = Boolean(preview) && !Preview;

  useEffect(() => {
    if (!isNeeded) return;
    import('./HistoryPreview').then(
      (file) => setPreview(() => file.HistoryPreview),
      () => {
        ToastService.getInstance().showError();
        dispatch(historyAC.closeHistoryPreview());
      },
    );
  }, [dispatch, isNeeded]);

  return Preview ? <Preview /> : null;
}
