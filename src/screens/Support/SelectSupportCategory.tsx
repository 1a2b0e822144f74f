import { useState } from 'react';
import { useSelector } from 'react-redux';
import { ChoiceList, IButtonType, Page, VeltoButton } from '@/components';
import type { ScreenProps } from '@/navigation/screenNavigation';
import type { SupportCategory } from '@/server/operations/models';
import { getSupportCategories } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { removeLastDot } from '@/texts/format';

/** What a request is about. */
export function SelectSupportCategory({ navigation, route }: ScreenProps<'SelectSupportCategory'>) {
  const groups = useSelector(getSupportCategories);
  const [chosen, setChosen] = useState<SupportCategory>();
  const categories = groups.flatMap(({ list = [] }) => list);

  const choose = () => {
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
