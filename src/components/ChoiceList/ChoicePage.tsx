import { useState } from 'react';
import texts from '@/texts/catalogue';
import { Page, type PageProps } from '../Page';
import { ChoiceList, type ChoiceListProps } from './ChoiceList';
import type { ChoiceId } from './ChoiceRow';

export interface ChoicePageProps
  extends Omit<ChoiceListProps, 'onChange'>,
    Pick<PageProps, 'title' | 'backButtonAction' | 'isBusy' | 'footer'> {
  /** Receives the choice: at the tap, or from the header's button where there is one. */
  onApply: (selected: ChoiceId[]) => void;
  /** The header's button. Several choices always have one, "Применить". */
  applyText?: string;
}

const isSame = (some: readonly ChoiceId[], others: readonly ChoiceId[]) =>
  some.length === others.length && some.every((id) => others.includes(id));

/**
 * The page of every picker: employees, groups, roles, numbers. It keeps the choice until it is confirmed.
 *
 *     <ChoicePage
 *       title={texts.employees.title}
 *       searchFor={texts.history.employeesPlaceholder}
 *       items={employees}                     // [{ id: 1, text: 'Анна Соколова', description: '101' }]
 *       selected={route.params.ids}
 *       isMultiple
 *       onApply={(ids) => { route.params.onChoice(ids); navigation.goBack(); }}
 *       state={requestState}
 *       onRetry={loadData}
 *     />
 */
export function ChoicePage(props: ChoicePageProps) {
  const { title, backButtonAction, isBusy, footer, onApply, selected, ...listProps } = props;
  const { isMultiple, applyText = isMultiple ? texts.global.apply : undefined } = props;
  const [draft, setDraft] = useState<ChoiceId[]>();
  const hasChanged = draft !== undefined && !isSame(draft, selected);

  const change = (ids: ChoiceId[]) => {
    setDraft(ids);
    if (!applyText) onApply(ids);
  };

  return (
    <Page
      {...{ title, backButtonAction, isBusy, footer }}
      transparentWATS
      rightNavBarItem={
        applyText
          ? { title: applyText, disabled: !hasChanged, onPress: () => draft && onApply(draft) }
          : undefined
      }
      scrolls={false}
    >
      <ChoiceList {...listProps} selected={draft ?? selected} onChange={change} />
    </Page>
  );
}
