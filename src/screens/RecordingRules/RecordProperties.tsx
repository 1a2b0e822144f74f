/*
 * Renders the tariff, storage and email fields of a recording form that the parent owns: choices
 * go out through the setters and come back in `form`. Two builders make the rows of the sheets and
 * are handed a `close` function by SheetField. A row that the current plan doesn't allow closes
 * the sheet and calls onNeedBaseATC with the reason, and the form stays as it was. The paid
 * options read from the store decide which storage rows are allowed and which notes they carry.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import { type InputRef, type IOSPickerButton, VeltoTextInput } from '@/components';
import { useChange } from '@/components/hooks';
import { TImage } from '@/components/images';
import {
  type CallRecTariff,
  ECallRecordModeType,
  ERectDest,
  ICallRecTariffMode,
} from '@/server/operations/models';
import { usePaidOption } from '@/store/hooks/usePaidOption';
import { isBaseOrMoreAllowGroup, isSubscribed } from '@/store/product/options';
import texts from '@/texts/catalogue';
import { IServices } from '@/texts/enums/services';
import { FieldGroup } from './FieldGroup';
import { SheetField } from './SheetField';
import { getDayPrice, isSentByEmail, type RecordingForm } from './settingsForm';

const { callRecordSettings } = texts.dashboard.settings;
const { needBaseATC, payDay, payMin, storageDescriptions, storageTypes, tariffTypes, upSaleTypes } =
  callRecordSettings;
const MAX_EMAIL_LENGTH = 64;

interface RecordPropertiesProps {
  form: RecordingForm;
  tariffs: readonly CallRecTariff[];
  /**
   * When true, the row of the unlimited tariff shows no price by the day.
   */
  isTariffAllPayed: boolean;
  isEmailWrong: boolean;
  setRecordTariff: (tariff: ICallRecTariffMode) => void;
  setRecordStorage: (storage: ERectDest) => void;
  setRecordEmail: (email: string) => void;
  /** Says what the base plan is needed for. */
  onNeedBaseATC: (message: string) => void;
}

/** What recording costs and where recordings go. */
export function RecordProperties(props: RecordPropertiesProps) {
  const { form, tariffs, isTariffAllPayed, isEmailWrong, onNeedBaseATC } = props;
  const { tariff, storage } = form;
  // Holds null while no email field is rendered, which is why the focus call below is optional.
  const emailInput = useRef<InputRef>(null);

  // The press that found it wrong may have been far below.
  useChange(isEmailWrong, () => {
    // Only a turn to wrong moves the focus; when the error goes away, the focus stays where the
    // user has it.
    if (isEmailWrong) emailInput.current?.focus();
  });

  const getTariffRows = (close: () => void): IOSPickerButton[] => {
    // Gives undefined for a mode that the tariff list lacks. The rows treat that differently:
    // `standart` disappears, while `all` stays and explains what it needs.
    const find = (mode: ICallRecTariffMode) => tariffs.find((each) => each.mode === mode);
    const byMinute = find(ICallRecTariffMode.standart);
    const unlimited = find(ICallRecTariffMode.all);
    const toRow = (mode: ICallRecTariffMode) => ({
      title: tariffTypes[mode],
      icon: tariff === mode && 'check',
      // Doesn't call `close`, so the sheet stays open and the check mark moves once the parent
      // passes the new tariff.
      onPress: () => props.setRecordTariff(mode),
    });
    // A price of 300 in a month of 30 days gives payDay('10'). A price of 0, or a tariff that is
    // all paid, gives no note.
    const getUnlimitedNote = () => {
      // The tariff field below gets this same text as warningText, so a change to one has to be
      // made to both.
      if (!unlimited) return [upSaleTypes.upSaleNeedBasic];
      const { price_month: price } = unlimited;
      return price && !isTariffAllPayed ? [payDay(getDayPrice(price))] : undefined;
    };
    // Closes the sheet first, because a sheet stays open until a row closes it and would otherwise
    // remain beside the parent's message.
    const refuse = () => {
      close();
      onNeedBaseATC(needBaseATC.descriptionUnlimited);
    };
    // The Record type demands an entry for each mode, and the order of the keys is the order of
    // the rows. In `all`, the spread with `refuse` must come after toRow, or toRow's onPress would
    // win and choose a tariff that isn't there.
    const rows: Record<ICallRecTariffMode, IOSPickerButton | undefined> = {
      standart: byMinute && {
        ...toRow(ICallRecTariffMode.standart),
        secondDescription: byMinute.price_minute ? [payMin(byMinute.price_minute)] : undefined,
      },
      all: {
        ...toRow(ICallRecTariffMode.all),
        secondDescription: getUnlimitedNote(),
        ...(!unlimited && { onPress: refuse }),
      },
      disabled: {
        ...toRow(ICallRecTariffMode.disabled),
        description: callRecordSettings.nothingRecorded,
      },
    };
    // Drops the `standart` row when its tariff is absent.
    return Object.values(rows).filter((row) => row !== undefined);
  };

  const service = usePaidOption(IServices.FILE_BY_EMAIL);
  const hasEmailService = isSubscribed(service);
  const hasBasePlan = isBaseOrMoreAllowGroup(usePaidOption(IServices.ALLOW_GROUPS));
  // Without the base plan the note asks for that plan first; with it, only the email service is
  // lacking.
  const missing = hasBasePlan ? upSaleTypes.upSaleFileByEmail : upSaleTypes.upSaleNeedBasic;
  const emailWarning = hasEmailService ? undefined : missing;

  const getStorageRows = (close: () => void): IOSPickerButton[] => {
    // Only a fee of exactly 0 keeps a subscribed service from counting as paid. Once it counts as
    // paid, the email rows carry no note.
    const isPaid = hasEmailService && service.service_fee !== 0;
    const price = service.service_fee_by_day ? payDay(service.service_fee_by_day) : undefined;
    // The warning comes before the price. Without the service and with a daily fee of 5, the note
    // is the warning followed by payDay(5); either part is left out when undefined.
    const note = [emailWarning, price].filter((text) => text !== undefined);
    return Object.values(ERectDest).map((place) => {
      const byEmail = isSentByEmail(place);
      // The base plan alone is enough to choose sending by email: the row still shows the warning
      // about the service, but the press isn't refused.
      const isAllowed = !byEmail || hasEmailService || hasBasePlan;
      return {
        title: storageTypes[place],
        description: storageDescriptions[place] || undefined,
        secondDescription: byEmail && !isPaid ? note : undefined,
        icon: storage === place && 'check',
        onPress: () => {
          // Returns before `close`, so an allowed choice leaves the sheet open.
          if (isAllowed) return props.setRecordStorage(place);
          close();
          onNeedBaseATC(needBaseATC.descriptionStorage);
        },
      };
    });
  };

  return (
    <FieldGroup title={callRecordSettings.properties}>
      <SheetField
        icon={TImage.finance}
        title={callRecordSettings.tariff}
        value={tariffTypes[tariff]}
        descriptionText={
          tariff === ICallRecTariffMode.disabled ? callRecordSettings.nothingRecorded : undefined
        }
        getRows={getTariffRows}
        warningText={upSaleTypes.upSaleNeedBasic}
      />
      {form.mode !== ECallRecordModeType.manual && (
        <SheetField
          icon={TImage.ic_cloud}
          title={callRecordSettings.storage}
          value={storageTypes[storage]}
          descriptionText={storageDescriptions[storage] || undefined}
          getRows={getStorageRows}
          warningText={emailWarning}
        />
      )}
      {isSentByEmail(storage) && (
        <View>
          <VeltoTextInput
            ref={emailInput}
            newStyle
            leftIcon={TImage.mail}
            title={callRecordSettings.email}
            value={form.email}
            onChangeText={props.setRecordEmail}
            maxLength={MAX_EMAIL_LENGTH}
            keyboardType="email-address"
            autoComplete="off"
            showError={isEmailWrong}
            errorText={texts.global.wrongFormatEmail}
          />
        </View>
      )}
    </FieldGroup>
  );
}
