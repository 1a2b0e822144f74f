/*
 * Compares the tab bars and segmented controls. The swipe tabs take page descriptions with a label
 * and a render function, and are given no selected index from here. The segmented controls only
 * take labels, and four of them share one index, so a choice in one shows in the others.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { SegmentedControl } from '@/components/SegmentedControl';
import { EGeneralColors } from '@/components/theme';
import {
  CallsSegment,
  VeltoSegmentControl,
  VeltoSegmentedControlTab,
} from '@/components/VeltoSegmentControl';
import { SwipeTabs, VeltoTabBar, VeltoTabBarIOS } from '@/components/VeltoTabBar';
import { ETextCategory, ETextColor, VeltoText } from '@/components/VeltoText';
import { Example } from '../Example';

/**
 * Turns a label into a tab with a page that repeats it: «Запись» gives the page «Страница
 * «Запись»». It reads only its first argument, so it can go straight to map, which also passes an
 * index and the array.
 */
const toTab = (label: string) => ({
  label,
  // A function, so the page's element is created when the tabs ask for it and not when the list is
  // built.
  render: () => (
    <VeltoText category={ETextCategory.body} color={ETextColor.primary} style={{ padding: 16 }}>
      {`Страница «${label}»`}
    </VeltoText>
  ),
});
/**
 * Used with two different bars, so the same pages can be compared under both. Built at module
 * level, these tabs stay the same objects when the selected segment changes.
 */
const two = ['Расходы', 'Платежи'].map(toTab);
/**
 * Five labels, some of them long, to give the scrollable bar more than a narrow screen holds.
 */
const many = ['Номер', 'Автосекретарь', 'Переадресация', 'Запись', 'Голосовая почта'].map(toTab);

/**
 * Each tab view sits in a box 120 high, because its pages need a definite height inside content
 * that takes its own height. The last two segment controls stay outside the shared index: one is
 * fixed at position 1, the other is disabled and has no active index.
 */
export default function Tabs() {
  // The four controls that use this have two segments each, so 0 and 1 are valid in all of them. A
  // control with three segments would need its own state, since index 2 points at nothing in the
  // others.
  const [selected, setSelected] = useState(0);
  return (
    <>
      <Example title="VeltoTabBar">
        <View style={{ height: 120 }}>
          <SwipeTabs tabs={two} />
        </View>
      </Example>
      <Example title="scrollable">
        <View style={{ height: 120 }}>
          <SwipeTabs
            tabs={many}
            renderTabBar={(props) => <VeltoTabBar {...props} scrollable autoSecretaryActive />}
          />
        </View>
      </Example>
      <Example title="VeltoTabBarIOS">
        <View style={{ height: 120 }}>
          <SwipeTabs tabs={two} renderTabBar={VeltoTabBarIOS} />
        </View>
      </Example>
      <Example title="VeltoSegmentedControlTab">
        <VeltoSegmentedControlTab
          values={['Сутки', 'Неделя']}
          selectedIndex={selected}
          onTabPress={setSelected}
        />
      </Example>
      <Example title="CallsSegment">
        <View style={{ padding: 16, backgroundColor: EGeneralColors.white }}>
          <CallsSegment
            values={['Все', 'Без голосового меню']}
            selectedIndex={selected}
            onChange={setSelected}
          />
        </View>
      </Example>
      <Example title="SegmentedControl">
        <SegmentedControl
          segments={['Сотрудники', 'Группы']}
          currentIndex={selected}
          onChange={setSelected}
          containerMargin={16}
        />
      </Example>
      <Example title="VeltoSegmentControl">
        <View style={{ gap: 8, padding: 16, backgroundColor: EGeneralColors.white }}>
          <VeltoSegmentControl
            stretch
            buttonList={[{ name: 'Весь месяц' }, { name: 'По дням' }]}
            activeIndex={selected}
            onChange={setSelected}
          />
          <VeltoSegmentControl
            buttonList={[{ name: 'День' }, { name: 'Неделя' }, { name: 'Месяц' }]}
            activeIndex={1}
          />
          <VeltoSegmentControl
            isDisable
            stretch
            buttonList={[{ name: 'ИП' }, { name: 'ООО' }, { name: 'Лицо' }]}
          />
        </View>
      </Example>
    </>
  );
}
