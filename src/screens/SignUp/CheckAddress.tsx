/*
 * Asks for the billing address, either typed into a form or taken over from the registration
 * address in the route parameters. A checkbox switches the form between an empty and a filled
 * field list, and also decides which of the two sources is sent. The request goes through the
 * store, and success is read from the stored billing answer before the navigation is reset to the
 * passport screen. What the user types is also written to a holder in the route parameters, from
 * which the form takes its initial values.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { EDotType, Page, VeltoForm, VeltoRadioButton } from '@/components';
import { VeltoText } from '@/components/VeltoText';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { selfPurchaseUpdateBillingDataLoader } from '@/server/loaders';
import { EAddressTypes } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { selfPurchaseAC } from '@/store/actionCreatorIndex';
import { useSend } from '@/store/hooks/useSend';
import { isSuccessful } from '@/store/requests/isSuccessful';
import { getRegistrationCustomerId, getRegistrationUpdateBillingData } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { type AddressForm, getAddressInputList, toAddressParts } from './getAddressInputList';
import { signUpStyles } from './signUpStyles';

/**
 * Built once for the module, so the form gets the same list object on each render while the box is
 * not ticked.
 */
const emptyList = getAddressInputList();

/** Where paper documents are sent: often to where the customer is registered. */
export function CheckAddress({ navigation, route: { params } }: ScreenProps<'CheckAddress'>) {
  const { address } = params;
  const customerId = useSelector(getRegistrationCustomerId) ?? '';
  // Comes from the last stored billing answer and goes out with the next update. It is undefined
  // as long as there is no answer.
  const addressId = useSelector(getRegistrationUpdateBillingData)?.addressId;
  const [isSame, setIsSame] = useState(false);
  // The initialiser runs once per mounted screen, so ticking the box again hands over the same
  // list and not a rebuilt one.
  const [filledList] = useState(() => getAddressInputList(address));

  const { send, isSending } = useSend({
    loader: selfPurchaseUpdateBillingDataLoader,
    isAccepted: (state) => isSuccessful(getRegistrationUpdateBillingData(state)),
    onDone: () => navigation.reset({ name: IScreensNames.Passport }),
    failedText: texts.global.editError,
  });

  const submit = (form: AddressForm) => {
    AnalyticsService.reportEvent(TEvent.SP_Address_Bill);
    // With the box ticked the address object itself is sent, not the texts in the form. It is
    // spread first below, so the customer, the address type and the address id set here win over
    // fields of the same name in it.
    const parts = isSame ? address : toAddressParts(form);
    send(
      selfPurchaseAC.selfPurchaseUpdateBillingData({
        ...parts,
        customerId,
        addressType: EAddressTypes.BILL_TO,
        addressId,
      }),
    );
  };

  return (
    <Page title={texts.checkAddress.title} contentStyle={signUpStyles.formPage}>
      <VeltoText style={signUpStyles.text}>{texts.checkAddress.description}</VeltoText>
      <VeltoRadioButton
        isLast
        dotType={EDotType.checkBoxGreen}
        size={20}
        lines={null}
        text={texts.checkAddress.check}
        isSelected={isSame}
        onPress={() => setIsSame(!isSame)}
        textStyle={signUpStyles.checkboxText}
      />
      <VeltoForm<AddressForm>
        // Without declared values the fields keep the texts that were taken over, and are free again.
        list={isSame ? filledList : emptyList}
        initialValues={params.typed?.current}
        isDisabled={isSame}
        submitTitle={texts.global.next}
        isLoading={isSending}
        getActiveData={(values) => {
          // Values are kept only while the box is not ticked. Otherwise the registration address
          // would replace what the user had typed himself.
          if (params.typed && !isSame) params.typed.current = values;
        }}
        onSuccess={submit}
      />
    </Page>
  );
}
