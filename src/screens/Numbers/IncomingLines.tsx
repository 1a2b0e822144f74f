/*
 * Lists the numbers with the name of the scheme that is active on each, and opens the scheme's
 * screen for a pressed one. Lines and schemes are loaded by separate requests, whose states are
 * merged into one, because a row needs both. LineListPage does the searching and drawing.
 */
import { useCallback } from 'react';
import { useSelector } from 'react-redux';
import { TImage } from '@/components/images';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { isRequestStateError, isRequestStateSuccess, RequestState } from '@/server/loaders';
import type { IncomingLine } from '@/server/operations/models';
import { IVRAC } from '@/store/actionCreatorIndex';
import {
  getIncomingLines,
  getIncomingLinesRequestState,
  getSchemas,
  getSchemasRequestState,
} from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { clearMarks } from '@/texts/format';
import { LineListPage } from './LineListPage';
import { useLineLoading } from './useLineLoading';

/** Either failure is shown at once, whatever still runs. */
const getRequestState = (state: RootState) => {
  const states = [getIncomingLinesRequestState(state), getSchemasRequestState(state)];
  // Errors are looked for before success: one failed and one running gives error, one finished and
  // one running gives in_progress. A request that has not begun counts as in progress too.
  if (isRequestStateError(...states)) return RequestState.error;
  return isRequestStateSuccess(...states) ? RequestState.success : RequestState.in_progress;
};
const { schemeIVAR, ivrSchemeCreate } = texts.dashboard.settings;
/**
 * Only the title is searched, not the scheme's name shown below it.
 */
const searched = ['number_title'] as const;

/** Which scheme distributes the calls to each number. */
export function IncomingLines({ navigation }: ScreenProps<'IncomingLines'>) {
  const schemas = useSelector(getSchemas);

  const { state, load } = useLineLoading(useSelector(getRequestState), (productId) => [
    IVRAC.loadIncomeLinesStart(productId, IScreensNames.IncomingLines),
    IVRAC.getFwdSchemas(productId),
  ]);

  // A line whose scheme id is not among the schemes, or comes before they are loaded, shows the
  // text for none. The function is renewed only with the schemas, which is just when the names
  // have to be laid out again.
  const toItem = useCallback(
    (line: IncomingLine) => ({
      line,
      icon: TImage.ivr,
      details:
        schemas?.find(({ id }) => id === line.active_fwd_schema_id)?.name ?? ivrSchemeCreate.emptyValue,
    }),
    [schemas],
  );

  // The next screen gets a copy of the line, with title and description passed through clearMarks;
  // the line in the list stays as it is.
  return (
    <LineListPage
      title={schemeIVAR}
      groups={useSelector(getIncomingLines)}
      searched={searched}
      toItem={toItem}
      state={state}
      onLoad={load}
      onOpen={(line) =>
        navigation.navigate(IScreensNames.IVRScheme, {
          item: {
            ...line,
            number_title: clearMarks(line.number_title),
            number_desc: clearMarks(line.number_desc),
          },
        })
      }
    />
  );
}
