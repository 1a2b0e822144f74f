/*
 * Collects a person's details, asks the server to send a code and hands over to the Verification
 * screen. Typed text lives in useFormLogic; submit starts a countdown, keeps a snapshot of the
 * form and sends it. On success the next screen gets ready-made actions for resending and checking
 * the code. A refusal of the number comes back to its field, and other failures become a toast.
 */
import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { useSelector } from 'react-redux';
import { IButtonType, MainLoader, ToastService, useCountdown, VeltoButton } from '@/components';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import { focusRefused } from '@/platform/typing/refusedField';
import { registrationIndividualStep1StartLoader } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent, TEventProp, TEventPropValue } from '@/services/analytics/events';
import { selfPurchaseAC } from '@/store/actionCreatorIndex';
import { useSend } from '@/store/hooks/useSend';
import { getRegistrationIndividualStep1Delay } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { getFormattedPhoneForApi } from '@/texts/format';
import { ApplicationFields } from './ApplicationFields';
import { useFormLogic } from './useFormLogic';
import { useSmsVerification } from './useSmsVerification';

const names = ['fullNamePhys', 'mobile', 'email'] as const;
const { codes, codesMessages } = texts.api.graphService;
/**
 * The general text steps in when the catalogue has no message for this code.
 */
const wrongNumber = codesMessages[codes.nonValidRussianPhone] ?? texts.global.invalidNumber;

/**
 * A refusal is expected as an array of objects whose errorCode may be a string or a number.
 * Anything else, such as a thrown Error, counts as not being about the number.
 */
const isAboutNumber = (error: unknown) =>
  Array.isArray(error) && error.some(({ errorCode }) => Number(errorCode) === codes.nonValidRussianPhone);

interface FormProps {
  /** A hidden form keeps what was typed. */
  isVisible: boolean;
  navigation: Pick<ScreenNavigation, 'navigate'>;
}

/** The application of a person, whose number is confirmed by a code from an SMS. */
export function SignUpIndividualsForm({ isVisible, navigation }: FormProps) {
  const logic = useFormLogic();
  const { form } = logic.state;
  const delay = useSelector(getRegistrationIndividualStep1Delay);
  // Set on submit and not on success, so the button stays blocked for the whole delay even when
  // the request fails sooner.
  const [isWaiting, setIsWaiting] = useState(false);
  // The wait goes on while the other form is shown.
  const time = useCountdown(isWaiting ? delay : 0, () => setIsWaiting(false));
  // The form as it was sent. The fields can change before the answer comes, and the code belongs
  // to the number that was sent. A ref gives onDone that snapshot without another render.
  const sent = useRef(form);

  // Takes the form as an argument, so that the first request and the later resendAction are built
  // alike from the same snapshot.
  const askForCode = ({ fullNamePhys, mobile, email }: typeof form) =>
    selfPurchaseAC.registrationIndividualStep1Start({
      name: fullNamePhys.trim(),
      phone: getFormattedPhoneForApi(mobile),
      email,
    });

  const { send, isSending } = useSend({
    loader: registrationIndividualStep1StartLoader,
    onDone: () => {
      const { mobile } = sent.current;
      navigation.navigate(IScreensNames.Verification, {
        phone: mobile,
        resendAction: askForCode(sent.current),
        checkCode: (code: string) =>
          selfPurchaseAC.registrationIndividualStep2Start({ code, phone: getFormattedPhoneForApi(mobile) }),
        useSmsVerification,
      });
    },
    order: { lostText: texts.signUpInitScreen.lostAnswer },
    // A refused number is marked at its own field, which then gets the focus. The mark also makes
    // isValid false until the number is changed.
    onFailed: (error) => {
      if (!isAboutNumber(error)) return ToastService.getInstance().showError();
      logic.setError('mobile', wrongNumber);
      focusRefused();
    },
  });

  const submit = () => {
    Keyboard.dismiss();
    AnalyticsService.reportEvent(TEvent.SP_Start, { [TEventProp.type]: TEventPropValue.phys });
    setIsWaiting(true);
    // Must come before send, since onDone reads the snapshot.
    sent.current = form;
    send(askForCode(form));
  };

  if (!isVisible) return null;
  return (
    <>
      <ApplicationFields names={names} logic={logic} />
      <VeltoButton
        type={IButtonType.main}
        title={time ? texts.verification.waitCodeTime(time) : texts.signUpInitScreen.continue}
        disabled={!logic.isValid('individuals') || isWaiting || isSending}
        onPress={submit}
      />
      <MainLoader isVisible={isSending} isBlur isContained />
    </>
  );
}
