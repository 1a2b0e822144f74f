/*
 * Takes a name and a phone number for a service that sales arranges. The route's requestType is
 * matched to a request type, which picks the texts and goes to useSalesRequest; when that is done,
 * the success screen replaces this one.
 */
import { useState } from 'react';
import { useSetStatusBar } from '@/blocks/StatusBar';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { EBpmRequestTypes } from '@/server/operations/models';
import { IVeltoStatusBarStyle } from '@/services/IVeltoStatusBarStyle';
import texts from '@/texts/catalogue';
import { RequestSubscribeView } from './RequestSubscribeView';
import { useSalesRequest } from './useSalesRequest';

/** Asks the operator's sales for a service that isn't connected in the application. */
export function RequestSubscribe({ navigation, route }: ScreenProps<'RequestSubscribe'>) {
  const { requestType } = route.params;
  // Both sides are compared as strings. Without a match, the texts and the request fall back to
  // integrations together, while RequestSuccess still gets the original requestType.
  const type = Object.values(EBpmRequestTypes).find((known) => known === `${requestType}`);
  const request = useSalesRequest({
    type: type ?? EBpmRequestTypes.integrations,
    onDone: () => navigation.replace('RequestSuccess', { requestType }),
  });
  const [isTipShown, setIsTipShown] = useState(false);
  // The tip stays once an error has shown it, even after the number is corrected. Setting state
  // while rendering ends here because the next render finds isTipShown true.
  if (request.phoneError && !isTipShown) setIsTipShown(true);

  useSetStatusBar({
    newStyle: IVeltoStatusBarStyle.upSale,
    afterCloseStyle: IVeltoStatusBarStyle.default,
    navigation,
  });

  return (
    <RequestSubscribeView
      offer={texts.requestSubscribe.upSale[type ?? EBpmRequestTypes.integrations]}
      request={request}
      isTipShown={isTipShown}
    />
  );
}
