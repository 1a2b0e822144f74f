/*
 * Takes the new customer's address, sends it and goes on to the screen that checks it. Submitting
 * stores the address in a ref before sending, because the success handler runs later and isn't
 * given the form; it reads the ref instead. There is no back button, so the way out offered here
 * is logging off, after a question.
 */
import { useEffect, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { askBeforeLoss, Page, VeltoForm } from '@/components';
import { VeltoText } from '@/components/VeltoText';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { hideSplash } from '@/platform/device/splash';
import { selfPurchaseUpdateAddressDataLoader } from '@/server/loaders';
import { EAddressTypes } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { useOpeningEvent } from '@/services/analytics/useOpeningEvent';
import { authAC, selfPurchaseAC } from '@/store/actionCreatorIndex';
import { useSend } from '@/store/hooks/useSend';
import { isSuccessful } from '@/store/requests/isSuccessful';
import { getRegistrationCustomerId, getRegistrationUpdateAddressData } from '@/store/selectorIndex';
import type { AddressData } from '@/store/selfPurchase/actions';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { type AddressForm, getAddressInputList, toAddressParts } from './getAddressInputList';
import { signUpStyles } from './signUpStyles';

/**
 * Built once when the module loads, so each render hands the form the same list.
 */
const list = getAddressInputList();

/** Where the new customer is registered. */
export function Address({ navigation }: ScreenProps<'Address'>) {
  const dispatch = useDispatch();
  const customerId = useSelector(getRegistrationCustomerId) ?? '';
  // Comes from the stored answer to an address update, and is undefined as long as there is none.
  const addressId = useSelector(getRegistrationUpdateAddressData)?.addressId;
  // A ref rather than state: it is written and read within one submit, and changing it needs no
  // render.
  const current = useRef<AddressData>(undefined);
  // The ref itself is handed to the next screen, not its value, so what is put in it outlasts that
  // screen while this one stays mounted.
  const typed = useRef({});
  useOpeningEvent(TEvent.SP_Address_Open);
  useEffect(hideSplash, []);

  const { send, isSending } = useSend({
    loader: selfPurchaseUpdateAddressDataLoader,
    // The stored answer is examined for success, beyond the request having ended.
    isAccepted: (state) => isSuccessful(getRegistrationUpdateAddressData(state)),
    onDone: () => {
      // The ref is undefined until the first submit, and there is no address to show without it.
      if (current.current)
        navigation.navigate(IScreensNames.CheckAddress, { address: current.current, typed });
    },
    failedText: texts.global.editError,
  });

  const submit = (form: AddressForm) => {
    AnalyticsService.reportEvent(TEvent.SP_Address);
    // The customer and the type stand behind the spread, so they win over parts of the same name.
    current.current = { ...toAddressParts(form), customerId, addressType: EAddressTypes.ADDRESS };
    // The address id goes only into what is sent; the next screen gets the address without it.
    send(selfPurchaseAC.selfPurchaseUpdateAddressData({ ...current.current, addressId }));
  };

  // Every start leads here until the contracts are accepted: whoever has another account must get to it.
  const askToLogOff = () =>
    askBeforeLoss({
      text: texts.address.logOffQuestion,
      action: texts.global.logout,
      // Dispatched on confirmation alone, so a mistaken press on the bar doesn't end the session.
      onConfirm: () => dispatch(authAC.logoffStart()),
    });

  return (
    <Page
      hidesBackButton
      title={texts.address.title}
      rightNavBarItem={{ title: texts.global.logout, onPress: askToLogOff }}
      contentStyle={signUpStyles.formPage}
    >
      <VeltoText style={signUpStyles.text}>{texts.address.description}</VeltoText>
      <VeltoForm<AddressForm>
        list={list}
        submitTitle={texts.global.next}
        isLoading={isSending}
        onSuccess={submit}
      />
    </Page>
  );
}
