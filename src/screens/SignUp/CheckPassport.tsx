/*
 * Collects the passport data in a form and sends them with the two pictures that came in the route
 * parameters. Field rules and titles are joined once into the list that the form draws. The
 * server's answer stays in the store and steers the screen: success leads to the contracts, a
 * refusal appears below the form, and one particular status turns the submit button into a way out
 * to the dashboard. A local flag notes whether the form has changed since the last submit, so that
 * an old answer doesn't govern new data.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { Page, ToastService, VeltoForm, type VeltoFormField, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { ETextColor } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { selfPurchaseUpdatePassportDataLoader } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { selfPurchaseAC } from '@/store/actionCreatorIndex';
import { useSend } from '@/store/hooks/useSend';
import { isSuccessful } from '@/store/requests/isSuccessful';
import { getRegistrationAccountId, getRegistrationUpdatePassportData } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { datePattern, getDate, getIssued, getPostal, postalPattern, toOnlyDigits } from '@/texts/format';
import { signUpStyles } from './signUpStyles';

const { title, description, fields, errorFields, passportError } = texts.checkPassport;
/**
 * An answer with this status ends the registration at the next press instead of sending the
 * passport again, provided nothing was edited in between.
 */
const ALREADY_REGISTERED = 3255;

type FieldName = keyof typeof fields;
type PassportForm = Record<FieldName, string>;

/**
 * The order of these keys is the order of the fields on the screen. Series and number have equal
 * lower and upper limits, so exactly 4 and 6 digits pass.
 */
const rules: Record<FieldName, Partial<VeltoFormField>> = {
  passSerial: { maxLength: 4, minLength: 4, keyboardType: 'number-pad', getPattern: toOnlyDigits },
  passNumber: { maxLength: 6, minLength: 6, keyboardType: 'number-pad', getPattern: toOnlyDigits },
  date: { maxLength: 10, pattern: datePattern, keyboardType: 'number-pad', getPattern: getDate },
  issued: { maxLength: 120, getPattern: getIssued },
  code: { maxLength: 7, pattern: postalPattern, keyboardType: 'number-pad', getPattern: getPostal },
};

/**
 * The rules are spread last, so an entry there can override the settings shared by all fields.
 */
const list = (Object.keys(rules) as FieldName[]).map<VeltoFormField>((id) => ({
  id,
  title: fields[id],
  errorText: errorFields[id],
  required: true,
  // Neither the phone nor the browser may keep what is typed here to offer it again.
  autoComplete: 'off',
  autoCorrect: false,
  ...rules[id],
}));

/** What stands in the passport, sent together with its pictures. */
export function CheckPassport({ navigation, route: { params } }: ScreenProps<'CheckPassport'>) {
  const dispatch = useDispatch();
  // The failure callback needs the answer as it is at that moment. The selected value above
  // belongs to the render in which the callback was made.
  const { getState } = useStore<RootState>();
  const accountId = useSelector(getRegistrationAccountId) ?? '';
  const answer = useSelector(getRegistrationUpdatePassportData);
  const [isChanged, setIsChanged] = useState(false);
  // Status 3255 with an untouched form gives true and the button says "continue". One edit sets
  // the flag, the value becomes false and the button sends again, although the same answer is
  // still in the store.
  const isRegistered = answer?.status === ALREADY_REGISTERED && !isChanged;

  const { send, isSending } = useSend({
    loader: selfPurchaseUpdatePassportDataLoader,
    isAccepted: (state) => isSuccessful(getRegistrationUpdatePassportData(state)),
    onDone: () => navigation.reset({ name: IScreensNames.Contracts }),
    // An answer with a status is explained below the form and gets no toast. A toast is left for a
    // failure that brought no status, which would otherwise show nothing.
    onFailed: () => {
      // A refusal stands below the form.
      if (getRegistrationUpdatePassportData(getState())?.status) return;
      ToastService.getInstance().showError();
    },
  });

  const submit = ({ passSerial, passNumber, date, issued, code }: PassportForm) => {
    // Takes effect with the next render, so the check below still uses the value that the pressed
    // button was drawn with. Clearing the flag lets a new 3255 answer count again.
    setIsChanged(false);
    AnalyticsService.reportEvent(TEvent.SP_Passport_Checkin_Data);
    if (isRegistered) {
      // Registration is ended in the store first, then the screen changes, and no request is sent.
      dispatch(selfPurchaseAC.endRegistration());
      navigation.navigate(IScreensNames.Dashboard);
      return;
    }
    // The passport picture comes first in the file list and the address picture second. The
    // department code goes out as digits only, whatever the field shows.
    send(
      selfPurchaseAC.selfPurchaseUpdatePassportData({
        file: [params.photo, params.address],
        accountId,
        psptSeries: passSerial,
        psptNumber: passNumber,
        psptIssueBy: issued,
        psptIssueDate: date,
        psptIssueCode: toOnlyDigits(code),
      }),
    );
  };

  // The refusal below depends on the stored answer alone, so it stays in view while the form is
  // edited. A status without a text of its own gets the general error message.
  return (
    <Page title={title} contentStyle={signUpStyles.formPage}>
      <VeltoText style={signUpStyles.text}>{description.trim()}</VeltoText>
      <VeltoForm<PassportForm>
        list={list}
        initialValues={params.typed?.current as PassportForm | undefined}
        submitTitle={isRegistered ? texts.global.continue : texts.global.next}
        isLoading={isSending}
        getActiveData={(values) => {
          setIsChanged(true);
          if (params.typed) params.typed.current = values;
        }}
        onSuccess={submit}
      />
      {Boolean(answer?.status) && !isSuccessful(answer) && (
        <View accessibilityRole="alert" style={styles.refusal}>
          <VeltoImage name={TImage.ic_error_fill} />
          <VeltoText color={ETextColor.warning} style={styles.refusalText}>
            {passportError[Number(answer?.status)] ?? texts.global.errorMessage}
          </VeltoText>
        </View>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  refusal: { flexDirection: 'row', gap: 8, marginTop: 16 },
  refusalText: { flex: 1, fontSize: 15, lineHeight: 22 },
});
