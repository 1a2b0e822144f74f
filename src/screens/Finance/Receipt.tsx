/*
 * Collects a name, an address, an amount, a date and an email and orders a receipt from them. The
 * values live in local state, while useBillOrder supplies the email error and the order function.
 * BillForm receives both: it is told whether the fields are complete, and its onSubmit builds the
 * action from them.
 */
import dayjs from 'dayjs';
import { useRef, useState } from 'react';
import {
  CardField,
  DatePicker,
  type DatePickerHandle,
  IDataPickerStatus,
  type InputRef,
  SettingsGroup,
} from '@/components';
import { TImage } from '@/components/images';
import { ILoaderName, Loader } from '@/server/loaders';
import { financeAC } from '@/store/actionCreatorIndex';
import texts from '@/texts/catalogue';
import { DateUtil } from '@/texts/DateUtil';
import { AmountField, EmailField } from './BillFields';
import { BillForm, type BillPageProps, useBillOrder } from './BillForm';

const { yourAddress, paymentDate, sendReceipt, receiptSuccess, lostReceipt } = texts.bill;
/**
 * One instance serves both useBillOrder and the action, so the hook and the request are tied to
 * the same loader.
 */
const loader = new Loader(ILoaderName.GetReceipt);

/** A receipt that a person pays with. */
export function Receipt({ navigation }: BillPageProps) {
  const [name, setName] = useState('');
  const [address, setAddress] = useState('');
  const [amountPayment, setAmountPayment] = useState('');
  // The function form runs on the first render only: the date starts as today and later renders
  // don't work it out again.
  const [date, setDate] = useState(() => dayjs().format(DateUtil.DATEPICKER_FORMAT));
  const [email, setEmail] = useState('');
  const emailField = useRef<InputRef>(null);
  const datePicker = useRef<DatePickerHandle>(null);
  const bill = useBillOrder(loader, { lostText: lostReceipt, doneText: receiptSuccess });

  // The date is kept as text, so it is parsed with the format it was written in before the picker
  // gets a Date. Closing the picker without success leaves the old date.
  const chooseDate = () =>
    datePicker.current?.open(dayjs(date, DateUtil.DATEPICKER_FORMAT).toDate()).subscribe((result) => {
      if (result.status === IDataPickerStatus.success && result.date) setDate(result.date);
    });

  // Leading spaces go while typing, so a name of spaces alone stays empty and keeps the form
  // incomplete. Trailing ones stay until submission, or no space could be typed between two words:
  // ' Ann ' is held as 'Ann ' and sent as 'Ann'.
  return (
    <BillForm
      navigation={navigation}
      bill={bill}
      successText={receiptSuccess}
      buttonText={sendReceipt}
      isComplete={Boolean(name && address && amountPayment && date && email && !bill.emailError)}
      onSubmit={() =>
        bill.order(
          financeAC.getReceiptStart({
            name: name.trim(),
            address: address.trim(),
            amountPayment: Number(amountPayment),
            date,
            email,
            loader,
          }),
        )
      }
    >
      <SettingsGroup textStart={56}>
        <CardField
          title={texts.global.fullName}
          leftIcon={TImage.ic_black_person}
          value={name}
          onChangeText={(typed) => setName(typed.trimStart())}
          autoComplete="name"
          maxLength={64}
        />
        <CardField
          title={yourAddress}
          leftIcon={TImage.ic_black_mark}
          value={address}
          onChangeText={(typed) => setAddress(typed.trimStart())}
          autoComplete="street-address"
          maxLength={255}
        />
        <AmountField value={amountPayment} onChange={setAmountPayment} next={emailField} />
        <CardField
          title={paymentDate}
          leftIcon={TImage.ic_black_date_range}
          value={date}
          onPress={chooseDate}
        />
        <EmailField ref={emailField} value={email} onChange={setEmail} bill={bill} />
      </SettingsGroup>
      <DatePicker ref={datePicker} />
    </BillForm>
  );
}
