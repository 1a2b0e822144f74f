/*
 * Warns about deleted numbers that an active call recording rule still names. The rules come from
 * the store and are requested through a loader of their own; the notes follow from them and the
 * deleted list at each render.
 */
import { useSelector } from 'react-redux';
import { CardNote } from '@/components';
import { ILoaderName, Loader } from '@/server/loaders';
import type { MemberNumber } from '@/server/operations/models';
import { accountAC } from '@/store/actionCreatorIndex';
import { useLoadDataByAction } from '@/store/hooks/useLoadDataByAction';
import { getCallsRecRules, getProductId } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { toNoBreaks } from '@/texts/format';
import { getNumberText } from './numberLines';

const { ruleEnds } = texts.employees.memberNumbers;
const rulesLoader = new Loader(ILoaderName.GetCallRecRules);

/** A line for each deleted phone whose calls alone a rule records: it records nothing without it. */
export function EndingRules({ deleted }: { deleted: readonly MemberNumber[] }) {
  const productId = useSelector(getProductId) ?? '';
  // Until the rules have arrived the list is empty and no note is shown; the notes appear when the
  // store changes.
  const rules = useSelector(getCallsRecRules) ?? [];
  useLoadDataByAction({
    dispatchFn: () => accountAC.getCallRecRulesStart({ productId, loader: rulesLoader }),
    loader: rulesLoader,
    loadOnStart: true,
    saveDataOnUnmount: true,
  });
  // Both ids pass through Number, so '12' and 12 match. A rule that is switched off gives no
  // warning.
  const isRecorded = ({ id }: MemberNumber) =>
    rules.some(({ active, member_number_id }) => active && Number(member_number_id) === Number(id));
  return deleted
    .filter(isRecorded)
    .map((number) => <CardNote key={number.id} text={ruleEnds(toNoBreaks(getNumberText(number)))} />);
}
