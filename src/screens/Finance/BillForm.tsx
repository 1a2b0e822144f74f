/*
 * Carries an order from the button to its outcome. `useBillOrder` sends the action through
 * `useSend` and keeps two results, that it is done or that the address was refused. `BillForm`
 * draws from them: the fields with their button, a loader over them while the order is under way,
 * or the success page instead. The form that uses both passes the hook's result to `BillForm` as
 * `bill`.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IButtonType, MainLoader, PageScroll, Result, VeltoButton } from '@/components';
import { TImage } from '@/components/images';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import { focusRefused } from '@/platform/typing/refusedField';
import type { Loader } from '@/server/loaders';
import type { AnyAction } from '@/server/requestOptions';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { ErrorHandler } from '@/services/ErrorHandler';
import { useSend } from '@/store/hooks/useSend';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { checkIsValidField } from '@/texts/format';

export interface BillPageProps {
  navigation: Pick<ScreenNavigation, 'popToTop' | 'navigate'>;
}

/** Sends an order once a press. The server alone judges the address. */
export function useBillOrder(loader: Loader, order: { lostText: string; doneText: string }) {
  // Nothing sets this back to false: once an order is done, the success page stays until the form
  // is mounted anew.
  const [isDone, setIsDone] = useState(false);
  const [emailError, setEmailError] = useState('');
  const { send, isSending } = useSend({
    loader,
    onDone: () => setIsDone(true),
    order,
    // If `checkIsValidField` accepts the error for 'email', only the general alert appears and
    // `emailError` stays as it was. Otherwise the message goes to the address field, and the form
    // must not be sent again until that is edited.
    onFailed: (error) => {
      if (checkIsValidField('email', error)) return ErrorHandler.alert();
      setEmailError(texts.global.wrongFormat);
      focusRefused();
    },
  });
  return {
    isDone,
    isSending,
    emailError,
    forgetEmailError: () => setEmailError(''),
    order: (action: AnyAction) => {
      // The event counts presses that order, not orders that succeeded: it is reported without
      // waiting for the answer.
      send(action);
      AnalyticsService.reportEvent(TEvent.Get_Bill_email);
    },
  };
}

interface BillFormProps extends BillPageProps {
  bill: Pick<ReturnType<typeof useBillOrder>, 'isDone' | 'isSending'>;
  successText: string;
  buttonText: string;
  isComplete: boolean;
  onSubmit: () => void;
  children: ReactNode;
}

/** The fields with their button, and in their place that it was sent. */
export function BillForm({ navigation, bill, isComplete, ...props }: BillFormProps) {
  if (bill.isDone) {
    const leave = () => {
      // The stack goes back to its root first. With `navigate` alone, the finished form could
      // still be lying there on the next visit.
      navigation.popToTop();
      navigation.navigate(IScreensNames.Dashboard);
    };
    return (
      <PageScroll>
        <View style={styles.middle}>
          <Result image={TImage.success} imageSize={64} result={props.successText} />
        </View>
        <VeltoButton title={texts.global.backToDashboard} onPress={leave} />
      </PageScroll>
    );
  }
  // The form stays mounted beneath the loader, so what was typed is still there after a failure.
  // The button is disabled while sending, which keeps a second press from ordering twice.
  return (
    <>
      <PageScroll contentStyle={styles.form}>
        {props.children}
        <VeltoButton
          type={IButtonType.main}
          title={props.buttonText}
          disabled={!isComplete || bill.isSending}
          onPress={props.onSubmit}
          style={styles.button}
        />
      </PageScroll>
      {bill.isSending && <MainLoader isContained isBlur />}
    </>
  );
}

const styles = StyleSheet.create({
  form: { paddingTop: 24 },
  button: { marginTop: 8 },
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 24, paddingBottom: 48 },
});
