import { useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { useHandler, useTurningAway } from '@/components/hooks';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import type { PaymentCard } from '@/server/operations/models';
import { paymentsAC } from '@/store/actionCreatorIndex';
import { useSend } from '@/store/hooks/useSend';
import { getPayerId } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import { editAutoPaymentLoader, isStatusChanged, switchRecognition } from './autoPaymentEdit';
import { hasValidSums } from './autoPaymentSums';

/**
 * The switch of the automatic payment. A change is sent when the user leaves the screen, whichever way. What he
 * hasn't touched is not sent: it may have been switched elsewhere since.
 */
export function useAutoPaymentSwitch(
  navigation: Pick<ScreenNavigation, 'addListener'>,
  card?: PaymentCard | null,
  hasUnsavedSums = false,
) {
  const { getState } = useStore<RootState>();
  const [isActive, setIsActive] = useState(Boolean(card?.active));
  /** As the server has it, or will have it with what is on its way. */
  const sent = useRef(isActive);
  /** What the user chose and nobody has been told yet. */
  const chosen = useRef<boolean>(undefined);

  useEffect(() => {
    sent.current = Boolean(card?.active);
    if (chosen.current === undefined) setIsActive(sent.current);
  }, [card]);

  const { send } = useSend({
    loader: editAutoPaymentLoader,
    isAccepted: isStatusChanged,
    order: { recognition: switchRecognition },
  });

  const save = useHandler(() => {
    const active = chosen.current;
    // It would pay by other sums than the user has typed, or never: they are saved together with the switch.
    if (card && active && (hasUnsavedSums || !hasValidSums(card))) return;
    chosen.current = undefined;
    // Who has been signed out can't change anything any more.
    if (!card || active === undefined || active === sent.current || !getPayerId(getState())) return;
    sent.current = active;
    send(
      paymentsAC.startEditAutoPayment({
        cardInfo: { ...card, active },
        loader: editAutoPaymentLoader,
        onlyChangeStatus: true,
      }),
    );
  });
  useTurningAway(save);
  useEffect(() => {
    const stop = navigation.addListener('blur', save);
    return () => {
      stop();
      save();
    };
  }, [navigation, save]);

  return {
    isActive,
    setIsActive: (active: boolean) => {
      chosen.current = active === sent.current ? undefined : active;
      setIsActive(active);
    },
    /** Sums are only saved with the switch on, even if the user has switched it off since. */
    markSent: () => {
      sent.current = true;
    },
  };
}
