/*
 * Lets the user pick one support category from grouped sections and hands it back to the caller.
 * Groups and their loading state come from the store, and the only request made here is the one
 * for a retry. A tap in the list just marks a choice, held locally. The footer button then passes
 * it to `route.params.onSelect` and leaves the screen.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { ChoiceList, IButtonType, Page, VeltoButton } from '@/components';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { receiveSupportCategoriesLoader } from '@/server/loaders';
import type { SupportCategory } from '@/server/operations/models';
import { supportAC } from '@/store/actionCreatorIndex';
import { getSupportCategories, selectRequestState } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { removeLastDot } from '@/texts/format';

const categoriesState = selectRequestState(receiveSupportCategoriesLoader.key);

/** What a request is about. */
export function SelectSupportCategory({ navigation, route }: ScreenProps<'SelectSupportCategory'>) {
  const dispatch = useDispatch();
  const groups = useSelector(getSupportCategories);
  const state = useSelector(categoriesState);
  const [chosen, setChosen] = useState<SupportCategory>();
  // One flat list of all groups, so that the id reported by the list can be turned back into a
  // whole category. A group whose list is undefined counts as empty.
  const categories = groups.flatMap(({ list = [] }) => list);

  const choose = () => {
    // The button stays disabled until something is chosen, so a category is there by now. The
    // caller gets the object from the store, not the row with its trimmed text.
    route.params.onSelect(chosen);
    navigation.goBack();
  };

  return (
    <Page
      title={texts.support.newRequest.selectCategory.title}
      scrolls={false}
      footer={
        <VeltoButton
          type={IButtonType.main}
          title={texts.global.select}
          disabled={!chosen}
          onPress={choose}
        />
      }
    >
      <ChoiceList
        state={state}
        onRetry={() => dispatch(supportAC.receiveCategoryStart())}
        sections={groups.map(({ title, list = [] }) => ({
          title,
          data: list.map(({ id, text }) => ({ id, text: removeLastDot(text) })),
        }))}
        selected={chosen ? [chosen.id] : []}
        onChange={([id]) => setChosen(categories.find((category) => category.id === id))}
      />
    </Page>
  );
}
