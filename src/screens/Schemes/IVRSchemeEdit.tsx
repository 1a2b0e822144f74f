/*
 * Reads one scheme, lets the user change it, and saves or deletes it. The stage drives the screen:
 * from opening to loading, then to failed, complex or loaded, and a retry goes back to loading.
 * What was loaded passes from the store through toBlocks into the form, which has no blocks until
 * then. Loading and deletion are separate requests through useSend, while saving belongs to
 * useSchemeForm. A finished save or deletion ends in leave, which clears the scheme in the store
 * and goes back.
 */
import { useEffect, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { LoadState, Page, ToastService } from '@/components';
import { useHandler } from '@/components/hooks';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { ILoaderName, Loader, optimisticLoader, RequestState } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { ErrorHandler } from '@/services/ErrorHandler';
import { PERMISSION } from '@/services/PermissionService';
import { usePermission } from '@/services/usePermission';
import { IVRAC, melodiesAC } from '@/store/actionCreatorIndex';
import { useSend } from '@/store/hooks/useSend';
import { isSchemeUnavailableToShow } from '@/store/IVR/schemeBlocks';
import { whenReadAgain } from '@/store/requests/recognise';
import { getMelodiesSettings, getProductId, getSchemaMap, getSchemas } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { clearMarks } from '@/texts/format';
import { ComplexScheme } from './ComplexScheme';
import { EditorFooter } from './EditorFooter';
import { RemoveScheme } from './RemoveScheme';
import { deletionRecognition, schemesLoader } from './recogniseScheme';
import { SchemeFormView } from './SchemeFormView';
import { toBlocks } from './schemeModel';
import { useSchemeForm } from './useSchemeForm';

const { ivrSchemeEdit, ivrSchemeCreate } = texts.dashboard.settings;

/**
 * The order counts: the screen shows LoadState for stages below complex, that is opening (0),
 * loading (1) and failed (2), but not for complex (3) and loaded (4). A new stage has to be placed
 * with this in mind.
 */
enum Stage {
  opening,
  loading,
  failed,
  /** Only the web cabinet can edit it. */
  complex,
  loaded,
}

/** Changes a scheme: its name, when each of its blocks applies, and what happens to a call then. */
export function IVRSchemeEdit({ navigation, route }: ScreenProps<'IVRSchemeEdit'>) {
  const { id: schemeId, name, isActive = false } = route.params.item;
  const store = useStore<RootState>();
  const { dispatch, getState } = store;
  // The scheme stays that of the exchange it was opened from.
  const [productId] = useState(useSelector(getProductId) ?? '');
  const schemas = useSelector(getSchemas);
  // Made once for the screen, so the loader that useSend watches is the same object that the
  // request carries at a later render.
  const [loaders] = useState(() => ({
    load: new Loader(ILoaderName.IVRSchemeLoad, { schemeId }),
    edit: new Loader(ILoaderName.IVRSchemesEdit, { schemeId }),
  }));
  const [stage, setStage] = useState(Stage.opening);
  const editable = usePermission(PERMISSION.EDIT_IVR);
  const canDelete = usePermission(PERMISSION.CREATE_AND_DELETE_IVR, undefined, false);

  const leave = useHandler(() => {
    // The store has one place for a loaded scheme, not one for each editor, so it is cleared
    // before the screen goes.
    dispatch(IVRAC.clearIVRSchemeStart());
    navigation.goBack();
  });
  const form = useSchemeForm({
    request: { loader: loaders.edit, productId, schemeId },
    initial: { name: clearMarks(name), blocks: [] },
    onSaved: () => {
      ToastService.getInstance().show(ivrSchemeCreate.schemeUpdated);
      leave();
    },
    onLeave: leave,
  });

  const loading = useSend({
    loader: loaders.load,
    onDone: () => {
      // Read from the store at this moment: a value selected during the last render could be older
      // than the scheme that has just arrived.
      const scheme = getSchemaMap(getState());
      // The check gets all the blocks together. If the form cannot show them, it is never filled,
      // and the ComplexScheme window takes its place.
      if (isSchemeUnavailableToShow([...scheme.values()])) return setStage(Stage.complex);
      form.fill(toBlocks(scheme));
      setStage(Stage.loaded);
    },
    onFailed: () => {
      setStage(Stage.failed);
      ToastService.getInstance().showError();
    },
  });
  // Serves the first load and the retry alike. The melodies are requested only if the store has
  // none for this product, so a retry does not read them again once they are there.
  const load = useHandler(() => {
    setStage(Stage.loading);
    // The greetings are shown by the names of their melodies.
    if (!getMelodiesSettings(getState())[productId]) dispatch(melodiesAC.receiveMelodiesStart(productId));
    loading.send(IVRAC.loadIVRSchemeStart({ productId, schemaId: schemeId, loader: loaders.load }));
  });
  useEffect(load, [load]);

  // Finds the reason for a refused deletion. A scheme with at least one line is in use and gets
  // its own message; with an empty or missing list of lines, or with the scheme gone, the general
  // alert is shown.
  const tellRefusal = async () => {
    // The list held so far may be older than the refusal: a line may have been given this scheme
    // since. Looking before the new reading would miss it.
    await whenReadAgain(store, schemesLoader);
    const isUsed = getSchemas(getState())?.some(({ id, lines }) => id === schemeId && lines?.length);
    ErrorHandler.alert(isUsed ? { error: { message: ivrSchemeCreate.schemeRemoveDisclaimer } } : undefined);
  };
  const deletion = useSend({
    loader: optimisticLoader,
    order: { recognition: deletionRecognition },
    // An answer alone is not enough: the deletion counts as accepted only if its status is the
    // success code.
    isAccepted: ({ graphAPI }) =>
      graphAPI.data.fwdSchemaDelete?.status === texts.api.authService.codes.success,
    onDone: leave,
    onFailed: tellRefusal,
  });

  const submit = () => {
    AnalyticsService.reportEvent(TEvent.Settings_Edit_Scheme_Submit);
    // Without changes nothing is sent, and the button just closes the screen. The submit event is
    // reported in both cases.
    if (form.hasChanged) form.save();
    else navigation.goBack();
  };

  // Another editor's scheme may have taken the place of the one that was on its way.
  const hasFailed = stage === Stage.failed || (stage === Stage.loading && !loading.isSending);
  // Loading is left out, since it has its own display; saving and deletion block the page and its
  // save button until they end.
  const isBusy = form.isSending || deletion.isSending;
  // The numbers come from the list of schemes and not from the loaded blocks, so they follow the
  // list when it is read again. Deletion is offered only to those who may both edit and delete.
  return (
    <Page
      title={ivrSchemeEdit.changeScheme}
      backButtonAction={form.goBack}
      rightNavBarItem={{
        title: texts.global.save,
        disabled: !editable || isBusy || !form.isSubmitAvailable,
        onPress: submit,
      }}
      isBusy={isBusy}
    >
      {stage < Stage.complex && (
        <LoadState state={hasFailed ? RequestState.error : RequestState.in_progress} onRetry={load} />
      )}
      {stage === Stage.loaded && (
        <>
          <SchemeFormView
            navigation={navigation}
            form={form}
            nameTitle={ivrSchemeEdit.name}
            editable={editable}
            numbers={schemas?.find(({ id }) => id === schemeId)?.lines ?? undefined}
          />
          <EditorFooter>
            {editable && canDelete && (
              <RemoveScheme
                isActive={isActive}
                onRemove={() => deletion.send(IVRAC.deleteIVRSchema({ schemeId, productId }))}
              />
            )}
          </EditorFooter>
        </>
      )}
      <ComplexScheme isVisible={stage === Stage.complex} name={clearMarks(name)} onClose={leave} />
    </Page>
  );
}
