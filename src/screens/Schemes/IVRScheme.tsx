/*
 * Loads the schemes of the current product, marks the active one and sends the user's choice for
 * one line. The mark has two sources: the line in the store, and chosenId, which overrides it from
 * the press until a failure clears it. Success leads back to the list; failure shows an alert and
 * the screen stays. Drawing is left to IVRSchemeView, which gets the data, the permissions and the
 * callbacks, among them those that open the editor and the creation screen.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useHandler } from '@/components/hooks';
import { useTyping } from '@/components/search';
import type { ScreenProps } from '@/navigation/screenNavigation';
import type { FwdSchema } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { ErrorHandler } from '@/services/ErrorHandler';
import { PERMISSION } from '@/services/PermissionService';
import { usePermission } from '@/services/usePermission';
import { IVRAC, melodiesAC } from '@/store/actionCreatorIndex';
import { useLoadDataByAction } from '@/store/hooks/useLoadDataByAction';
import { useOtherExchange } from '@/store/hooks/useOtherExchange';
import { useSend } from '@/store/hooks/useSend';
import { getIncomingLines, getProductId, getSchemas } from '@/store/selectorIndex';
import { clearMarks } from '@/texts/format';
import { IVRSchemeView } from './IVRSchemeView';
import { activateSchemeLoader, activationRecognition, schemesLoader } from './recogniseScheme';

/** Chooses the scheme by which the calls to one number are distributed. */
export function IVRScheme({ navigation, route }: ScreenProps<'IVRScheme'>) {
  const line = route.params.item;
  const dispatch = useDispatch();
  const productId = useSelector(getProductId) ?? '';
  const schemas = useSelector(getSchemas);
  const lines = useSelector(getIncomingLines).flatMap(({ data }) => data);
  const [chosenId, setChosenId] = useState<string>();
  const [searchText, setSearchText] = useState('');
  // Two copies of one text: searchText follows the input field at once, while search changes when
  // useTyping passes the text on.
  const [search, setSearch] = useState('');
  const type = useTyping(setSearch);

  const editableIVR = usePermission(PERMISSION.EDIT_IVR, undefined, false);
  const createAndDeleteIVR = usePermission(PERMISSION.CREATE_AND_DELETE_IVR, undefined, false);
  const activatedIVR = usePermission(PERMISSION.ACTIVATE_IVR, undefined, false);

  const { loadData, requestState, isSuccess } = useLoadDataByAction({
    dispatchFn: () => IVRAC.getFwdSchemas(productId),
    loader: schemesLoader,
    saveDataOnUnmount: true,
  });
  const load = useHandler(() => {
    // The editor names the melodies of a scheme's greetings.
    dispatch(melodiesAC.receiveMelodiesStart(productId));
    loadData();
  });
  useEffect(load, [load]);

  useOtherExchange(() => navigation.goBack());

  const { send, isSending } = useSend({
    loader: activateSchemeLoader,
    order: { recognition: activationRecognition },
    // Failure alone clears the choice. After success it stays, so the mark does not jump back
    // while the screen closes.
    onEnd: (isDone) => isDone || setChosenId(undefined),
    onDone: () => navigation.goBack(),
    onFailed: () => ErrorHandler.alert(),
  });
  // The route parameter is a snapshot from when the screen was opened, so the line is looked up
  // again in the store; the snapshot serves if the store has no such line, as with an empty list.
  const { active_fwd_schema_id } = lines.find(({ abonent_id }) => abonent_id === line.abonent_id) ?? line;
  // With scheme 1 active and scheme 2 pressed, activeId is 2 at once; if the request fails,
  // chosenId is undefined again and activeId falls back to 1.
  const activeId = chosenId ?? active_fwd_schema_id;
  const select = ({ id }: FwdSchema) => {
    AnalyticsService.reportEvent(TEvent.Settings_Change_Scheme);
    setChosenId(id);
    send(IVRAC.activateFwdSchemaStart(id, line.profile_id ?? '', productId, activateSchemeLoader));
  };

  // The activation goes by profile and not by number, so switchedLines holds the lines that share
  // this line's profile. The extra check of profile_id keeps two lines without a profile from
  // counting as the same one.
  return (
    <IVRSchemeView
      numberTitle={line.number_title}
      schemas={isSuccess ? schemas : undefined}
      state={requestState}
      activeId={activeId}
      switchedLines={lines.filter(({ profile_id }) => profile_id && profile_id === line.profile_id)}
      searchText={searchText}
      search={search}
      permissions={{ editableIVR, createAndDeleteIVR, activatedIVR }}
      isBusy={isSending}
      onSearch={(text) => {
        setSearchText(text);
        type(text);
      }}
      onLoad={load}
      onSelect={select}
      onEdit={(schema) => {
        AnalyticsService.reportEvent(TEvent.Settings_Edit_Scheme);
        // isActive comes from activeId, so a choice that is still being sent already counts as
        // active in the editor.
        navigation.navigate('IVRSchemeEdit', {
          item: { ...schema, name: clearMarks(schema.name), isActive: schema.id === activeId },
        });
      }}
      onCreate={() => {
        AnalyticsService.reportEvent(TEvent.Settings_New_Scheme);
        navigation.navigate('IVRSchemeCreate');
      }}
    />
  );
}
