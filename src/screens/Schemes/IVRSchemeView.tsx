/*
 * Draws the list of call schemes for one number, with a search field on top, an optional create
 * button and a note on lines that share a scheme. It keeps no state: the texts, the loaded schemes
 * and the permissions come in as props, and each press goes back out through a callback. The
 * schemes pass through findInList and then Loadable, which hands the found ones to the rows. The
 * rows form a radio group in which the scheme whose id equals activeId is marked.
 */
import { StyleSheet, View } from 'react-native';
import {
  findInList,
  IButtonType,
  Loadable,
  Page,
  SettingsGroup,
  TextLoader,
  VeltoButton,
  VeltoSearchPanel,
} from '@/components';
import { textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { RequestState } from '@/server/loaders';
import type { FwdSchema, IncomingLine } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { SchemeListItem } from './schemeListItem';

const { ivr, ivrScheme, ivrSchemeCreate } = texts.dashboard.settings;
/**
 * The search is given the name field alone. The const assertion keeps the literal type instead of
 * widening it to string[].
 */
const searched = ['name'] as const;
/**
 * Numbers 0 to 8, used as stable keys for the nine placeholder rows.
 */
const skeletonRows = Array.from({ length: 9 }, (_, row) => row);
const TEXT_START = 56;

const Skeleton = () => (
  <View style={styles.skeleton}>
    {skeletonRows.map((row) => (
      <TextLoader key={row} height={22} />
    ))}
  </View>
);

interface IVRSchemeViewProps {
  numberTitle?: string | null;
  /**
   * While undefined, the block of switched lines stays out, since its scheme names are looked up
   * here, and Loadable gets no data.
   */
  schemas?: readonly FwdSchema[];
  state: RequestState;
  /** Of the number; none as long as its calls follow no scheme. */
  activeId?: string | null;
  /** The exchange gives all of them the same scheme. */
  switchedLines: readonly IncomingLine[];
  /** As typed. */
  searchText: string;
  /** What the list is searched for, once the typing has paused. */
  search: string;
  /**
   * createAndDeleteIVR shows the create button and activatedIVR the block of switched lines. The
   * rows receive activatedIVR and editableIVR and decide for themselves what to do with them.
   */
  permissions: { editableIVR: boolean; createAndDeleteIVR: boolean; activatedIVR: boolean };
  isBusy: boolean;
  onSearch: (text: string) => void;
  onLoad: () => void;
  onSelect: (schema: FwdSchema) => void;
  onEdit: (schema: FwdSchema) => void;
  onCreate: () => void;
}

export function IVRSchemeView(props: IVRSchemeViewProps) {
  const { numberTitle, schemas, state, activeId, switchedLines, searchText, search, permissions } = props;
  const { isBusy, onSearch, onLoad, onSelect, onEdit, onCreate } = props;
  // The field and the no-results text use searchText, while filtering uses search, so the list may
  // lag behind the typing for a moment. With an empty search the emptyText is falsy, so a list
  // without schemes is not reported as a failed search. The block of switched lines needs at least
  // two of them: with one there is nothing that switches together.
  return (
    <Page
      isTransparent
      title={ivrScheme.title}
      subTitle={numberTitle ? ivr.schemeHeaderSubscriptionText(numberTitle) : ''}
      onRefresh={onLoad}
      isBusy={isBusy}
      top={
        <VeltoSearchPanel
          searchValue={searchText}
          placeholder={ivrScheme.searchPlaceholder}
          handleSearchChange={onSearch}
          handleSearchInputClear={() => onSearch('')}
        />
      }
    >
      {permissions.createAndDeleteIVR && (
        <VeltoButton type={IButtonType.main} title={ivrSchemeCreate.title} onPress={onCreate} />
      )}
      {schemas && permissions.activatedIVR && switchedLines.length > 1 && (
        <SettingsGroup title={ivrScheme.switchedTogether}>
          <View style={styles.lines}>
            {switchedLines.map(({ abonent_id, number_title, active_fwd_schema_id }) => {
              // A line without a scheme, or with an id that is not among the loaded schemes, finds
              // nothing here and shows emptyValue instead of a name.
              const followed = schemas.find(({ id }) => id === active_fwd_schema_id)?.name;
              return (
                <VeltoText key={abonent_id} style={textStyles.row}>
                  {`${number_title} — ${followed ?? ivrSchemeCreate.emptyValue}`}
                </VeltoText>
              );
            })}
          </View>
        </SettingsGroup>
      )}
      <Loadable
        data={schemas && findInList(schemas, search, searched)}
        state={state}
        onRetry={onLoad}
        skeleton={<Skeleton />}
        emptyText={search && texts.global.noSearchResults(searchText)}
      >
        {(found) => (
          <View role="radiogroup" aria-label={ivrScheme.title}>
            <SettingsGroup textStart={TEXT_START}>
              {found.map((schema) => (
                <SchemeListItem
                  key={schema.id}
                  item={schema}
                  isActive={schema.id === activeId}
                  activatedIVR={permissions.activatedIVR}
                  editableIVR={permissions.editableIVR}
                  onSelectItem={() => onSelect(schema)}
                  onEdit={() => onEdit(schema)}
                />
              ))}
            </SettingsGroup>
          </View>
        )}
      </Loadable>
    </Page>
  );
}

const styles = StyleSheet.create({
  skeleton: { gap: 16 },
  lines: { gap: 4, padding: 16 },
});
