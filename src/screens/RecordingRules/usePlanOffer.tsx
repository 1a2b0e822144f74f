/*
 * Holds a purchase dialog together with the words it shows. A screen renders the dialog once and
 * calls show with a title and message; cancelling only hides it, while accepting hides it and then
 * calls openPlans. Hiding leaves the reason untouched until the next show.
 */
import { useState } from 'react';
import { UpSaleScreen } from '@/blocks/UpSale';
import { TEvent } from '@/services/analytics/events';

interface Reason {
  title: string;
  message: string;
}

/** Says which plan a setting needs. */
export function usePlanOffer(openPlans: () => void) {
  // It stays while the dialog leaves.
  const [reason, setReason] = useState<Reason>();
  const [isShown, setIsShown] = useState(false);
  const hide = () => setIsShown(false);

  return {
    show: (needed: Reason) => {
      setReason(needed);
      setIsShown(true);
    },
    dialog: (
      <UpSaleScreen
        isModal
        isModalVisible={isShown}
        title={reason?.title}
        message={reason?.message}
        reportEvent={TEvent.Record_Paid}
        onPress={() => {
          hide();
          openPlans();
        }}
        cancelCallback={hide}
      />
    ),
  };
}
