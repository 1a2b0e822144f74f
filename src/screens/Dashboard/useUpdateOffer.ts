import { useEffect } from 'react';
import { offerUpdate } from '@/navigation/offerUpdate';

/** Offers a newer version at each start. */
export const useUpdateOffer = () =>
  useEffect(() => {
    offerUpdate().catch(() => undefined);
  }, []);
