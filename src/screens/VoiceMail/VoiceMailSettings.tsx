/*
 * Loads the voice mail settings of the current product, shows the form once they belong to it, and
 * saves what the form returns. `loadedFor` links the two halves: it is cleared when a load starts
 * and set when one succeeds, and until it equals the product's id the load state stands in place
 * of the form. The form itself lives in the view; this component adds the server, analytics and
 * navigation. A save that succeeds shows a toast and goes back.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { LoadState, Page, ToastService } from '@/components';
import { useChange, useHandler } from '@/components/hooks';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { ILoaderName, Loader } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { useOpeningEvent } from '@/services/analytics/useOpeningEvent';
import { voiceMailAC } from '@/store/actionCreatorIndex';
import { useLoadDataByAction } from '@/store/hooks/useLoadDataByAction';
import { useMelody } from '@/store/hooks/useMelody';
import { usePaidOption } from '@/store/hooks/usePaidOption';
import { useSend } from '@/store/hooks/useSend';
import { getProductId, getVoiceSettings } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { IServices } from '@/texts/enums/services';
import { VoiceMailSettingsView } from './VoiceMailSettingsView';

/**
 * Loading and saving share this loader.
 */
const loader = new Loader(ILoaderName.voiceMailSettings);

/** How the exchange takes voice messages: their length, copies by e-mail, the greeting, notifications. */
export function VoiceMailSettings({ navigation }: ScreenProps<'VoiceMailSettings'>) {
  const productId = useSelector(getProductId) ?? '';
  const settings = useSelector(getVoiceSettings);
  const greeting = useMelody(String(settings?.settings?.greeting_id ?? ''));
  const attachment = usePaidOption(IServices.FILE_BY_EMAIL);
  /** Saved before its answer, the form would write another exchange's settings, or none, over this one's. */
  const [loadedFor, setLoadedFor] = useState<string>();

  const { loadData, requestState } = useLoadDataByAction({
    // The first product is asked for by `loadOnStart`, later ones through `load`.
    dispatchFn: () => voiceMailAC.getVoiceMailSettings({ productId }),
    loader,
    loadOnStart: true,
    onSuccessLoad: () => setLoadedFor(productId),
  });
  // Clearing the mark first takes the form off the screen while the answer is awaited, even though
  // the store still holds settings. Retrying goes the same way.
  const load = useHandler(() => {
    setLoadedFor(undefined);
    loadData();
  });
  useChange(productId, load);

  useOpeningEvent(TEvent.VM_Setting_Show_Screen);

  const { send, isSending } = useSend({
    loader,
    // The server's own words come first, the general message only without them.
    failedText: (_error, words) => words ?? texts.global.errorMessage,
    onDone: () => {
      ToastService.getInstance().show(texts.dashboard.settings.callRecordSettings.toast.success);
      navigation.goBack();
    },
  });

  const title = texts.dashboard.settings.ivrSchemeCreate.voiceMail;
  const box = settings?.settings;
  // The comparison already holds in the render where the product changes: with 'a' loaded and 'b'
  // chosen, the old form is gone before any new request is made. The second condition covers a
  // load that left no settings.
  if (loadedFor !== productId || !box) {
    return (
      <Page title={title}>
        <LoadState state={requestState} onRetry={load} />
      </Page>
    );
  }
  // The view copies `box` into its state when it mounts. The key makes another product start with
  // a new form instead of keeping the old edits.
  return (
    <VoiceMailSettingsView
      key={productId}
      title={title}
      box={box}
      actions={settings.paidActions ?? []}
      greetingName={greeting?.name}
      attachmentFee={attachment.service_fee}
      isSaving={isSending}
      onChooseGreeting={(selectedMelody, onSubmit) =>
        navigation.navigate(IScreensNames.AudioMessage, {
          enableZeroValue: true,
          useHeaderSubmitButton: true,
          selectedMelody,
          onSubmit,
        })
      }
      onLeave={navigation.goBack}
      onSave={(opened, edited) => {
        // Only switching it on counts as a purchase; a transcript that was on already does not.
        const isTextAdded = edited.attach_transcript && !opened.attach_transcript;
        if (isTextAdded) AnalyticsService.reportEvent(TEvent.VM_Add_Text_Attach);
        // From 1 to 5 minutes is a purchase, from 5 to 1 is not. An undefined length becomes NaN,
        // which makes the comparison false.
        const isLonger = Number(edited.message_duration) > Number(opened.message_duration);
        // An action that was paid already when the form opened isn't bought again, so it must
        // differ from the opened one and be marked as paid.
        const isActionPaid =
          edited.action !== opened.action &&
          settings.paidActions?.some(({ action, isPaid }) => isPaid && action === edited.action);
        send(
          voiceMailAC.editVoiceMailSettings({
            product_id: productId,
            opened,
            isBought: isTextAdded || isLonger || isActionPaid,
            ...edited,
          }),
        );
      }}
    />
  );
}
