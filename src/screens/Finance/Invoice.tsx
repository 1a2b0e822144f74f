/*
 * Collects amount, address and kind of invoice, and orders the invoice by e-mail. The values live
 * here as state, the fields only report changes, and `useBillOrder` tracks the sending. `BillForm`
 * turns its result into the form, the loader or the success page.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { EDotType, type InputRef, SettingsGroup, VeltoRadioList } from '@/components';
import { ILoaderName, Loader } from '@/server/loaders';
import { IInvoiceType } from '@/server/operations/models';
import { financeAC } from '@/store/actionCreatorIndex';
import texts from '@/texts/catalogue';
import { AmountField, EmailField } from './BillFields';
import { BillForm, type BillPageProps, useBillOrder } from './BillForm';

const { withVAT, withoutVAT, sendBill, invoiceSuccess, lostInvoice } = texts.bill;
/**
 * Shared by both groups, so that their separating lines begin at the same distance.
 */
const TEXT_START = 56;
/**
 * The same loader goes to `useBillOrder` and into the action. With two different ones, the hook
 * would not see how its own request ends.
 */
const loader = new Loader(ILoaderName.GetInvoice);

/** An invoice for a company. */
export function Invoice({ navigation }: BillPageProps) {
  // Kept as text, with '' for no amount. `AmountField` lets through only positive whole numbers,
  // so `Number` gives 150 for '150' on sending and cannot yield NaN.
  const [amountPayment, setAmountPayment] = useState('');
  const [email, setEmail] = useState('');
  const [invoiceType, setInvoiceType] = useState(IInvoiceType.VAT);
  const emailField = useRef<InputRef>(null);
  const bill = useBillOrder(loader, { lostText: lostInvoice, doneText: invoiceSuccess });

  // Built on each render, so that the selection follows `invoiceType`. One kind is selected at any
  // time, VAT at first.
  const kinds = [
    { id: IInvoiceType.VAT, text: withVAT },
    { id: IInvoiceType.NO_VAT, text: withoutVAT },
  ].map((kind) => ({
    ...kind,
    lines: 2,
    textWrapper: styles.kindPlace,
    isSelected: kind.id === invoiceType,
    onPress: () => setInvoiceType(kind.id),
  }));

  // The form is complete with an amount, any non-empty address and no standing refusal. The
  // address's format is not checked here: a wrong one comes back as `emailError` and blocks the
  // button until the address is edited.
  return (
    <BillForm
      navigation={navigation}
      bill={bill}
      successText={invoiceSuccess}
      buttonText={sendBill}
      isComplete={Boolean(amountPayment && email && !bill.emailError)}
      onSubmit={() =>
        bill.order(
          financeAC.getInvoiceStart({ amountPayment: Number(amountPayment), email, invoiceType, loader }),
        )
      }
    >
      <SettingsGroup textStart={TEXT_START}>
        <AmountField value={amountPayment} onChange={setAmountPayment} next={emailField} />
        <EmailField ref={emailField} value={email} onChange={setEmail} bill={bill} />
      </SettingsGroup>
      <SettingsGroup>
        <VeltoRadioList
          groupList={[{ list: kinds }]}
          dotType={EDotType.greenCheck}
          lineWidthMargin={TEXT_START}
          buttonStyle={styles.kind}
          buttonTextStyle={styles.kindText}
        />
      </SettingsGroup>
    </BillForm>
  );
}

/**
 * Two text lines of 20 plus 6 above and below make 52, the same as a row's least height, so kinds
 * with one line and with two are equally high.
 */
const styles = StyleSheet.create({
  kindPlace: { paddingVertical: 6 },
  kind: { minHeight: 52, paddingLeft: 16 },
  kindText: { fontSize: 15, lineHeight: 20 },
});
