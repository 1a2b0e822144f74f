/*
 * Collects a company's contact details and sends them as one request. Typed text goes through
 * useFormLogic, which cleans and checks it, and ApplicationFields shows the result. The button
 * wakes once the 'entities' set is filled in without errors. submit then reports the start and
 * dispatches the action, while useSend follows the loader, reports the outcome and, on success,
 * leads away.
 */
import { Keyboard } from 'react-native';
import { IButtonType, MainLoader, VeltoButton } from '@/components';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import { registrationLegalEntityStartLoader } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent, TEventProp, TEventPropValue } from '@/services/analytics/events';
import { selfPurchaseAC } from '@/store/actionCreatorIndex';
import { useSend } from '@/store/hooks/useSend';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { getFormattedPhoneForApi } from '@/texts/format';
import { ApplicationFields } from './ApplicationFields';
import { useFormLogic } from './useFormLogic';

const names = ['fullNameJur', 'companyName', 'mobile', 'email'] as const;
const { lostAnswer, success } = texts.requestSubscribe;
const titles = { mobile: texts.global.phone };

const report = (event: TEvent) =>
  AnalyticsService.reportEvent(event, { [TEventProp.type]: TEventPropValue.jur });

interface FormProps {
  /** A hidden form keeps what was typed. */
  isVisible: boolean;
  navigation: Pick<ScreenNavigation, 'reset'>;
}

/** The application of a company: a specialist calls back and does the rest. */
export function SignUpEntitiesForm({ isVisible, navigation }: FormProps) {
  const logic = useFormLogic();

  const { send, isSending } = useSend({
    loader: registrationLegalEntityStartLoader,
    // Closes what submit opened with SP_Start; both events carry the same type, so they can be
    // matched.
    onEnd: (isDone) => report(isDone ? TEvent.SP_Finish_Success : TEvent.SP_Finish_Error),
    // A reset, not a navigate: the screens named here replace the history, so the form just sent
    // is not left behind it.
    onDone: () => navigation.reset({ name: IScreensNames.Welcome }, { name: IScreensNames.SignUpBpmSuccess }),
    order: { lostText: lostAnswer, doneText: success },
  });

  const submit = () => {
    const { fullNameJur, companyName, mobile, email } = logic.state.form;
    Keyboard.dismiss();
    report(TEvent.SP_Start);
    send(
      selfPurchaseAC.registrationLegalEnityStart({
        name: fullNameJur.trim(),
        company: companyName.trim(),
        phone: getFormattedPhoneForApi(mobile),
        email,
      }),
    );
  };

  // Stands below the hooks, because React needs the same hooks in the same order on every render,
  // shown or hidden.
  if (!isVisible) return null;
  return (
    <>
      <ApplicationFields names={names} titles={titles} logic={logic} />
      <VeltoButton
        type={IButtonType.main}
        title={texts.global.send}
        disabled={!logic.isValid('entities') || isSending}
        onPress={submit}
      />
      <MainLoader isVisible={isSending} isBlur isContained />
    </>
  );
}
