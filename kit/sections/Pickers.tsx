/*
 * Gathers the ways to choose a date, a period or an item from a list. The pickers differ in who
 * holds their visibility: the sheet and the folded list are opened by a flag in their parent,
 * while the date picker is opened through a ref and answers through a subscription. The small
 * components below each own one such flow, so opening one leaves the others alone.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { DatePicker, type DatePickerHandle } from '@/components/DatePicker';
import { DateRangePickers } from '@/components/DateRangePickers';
import { Dropdown } from '@/components/Dropdown';
import { IOSPickerAlertWrapper } from '@/components/IOSPickerAlertWrapper';
import { EGeneralColors } from '@/components/theme';
import { IButtonType, VeltoButton } from '@/components/VeltoButton';
import { VeltoPicker } from '@/components/VeltoPicker';
import { Example } from '../Example';

/**
 * The dropdowns work with positions in this list, so its order matters: the initial period 2 is
 * «Неделя».
 */
const PERIODS = ['Сегодня', 'Вчера', 'Неделя', 'Месяц'];
/**
 * Values count from 0 and labels from 1: a count of 3 gives values 0 to 2, labelled «Номер 1» to
 * «Номер 3».
 */
const toItems = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ value: index, label: `Номер ${index + 1}` }));

/**
 * The first two rows act as a radio pair over one flag, and the icon marks the chosen one.
 * Choosing a row leaves the sheet's flag alone, so the choice can be seen; the other buttons and
 * onClose hide it. The warning pattern repeats the «Не оплачено» found in the second row's texts.
 */
function SheetPicker() {
  const [isVisible, setIsVisible] = useState(false);
  const [isMonthly, setIsMonthly] = useState(true);
  const hide = () => setIsVisible(false);
  return (
    <>
      <VeltoButton title="Запись разговоров" type={IButtonType.empty} onPress={() => setIsVisible(true)} />
      <IOSPickerAlertWrapper
        isVisible={isVisible}
        onClose={hide}
        header="Какие звонки записывать"
        warningPattern="Не оплачено"
        buttons={[
          {
            title: 'Все',
            description: '300 руб./мес.',
            icon: !isMonthly && 'on',
            onPress: () => setIsMonthly(false),
          },
          {
            title: 'Входящие',
            description: 'Не оплачено',
            secondDescription: ['150 руб.', 'Не оплачено'],
            icon: isMonthly && 'on',
            onPress: () => setIsMonthly(true),
          },
          { title: 'Исключения', noIcon: true, onPress: hide },
        ]}
        additionalButtonText="Подробнее"
        additionalButtonPress={hide}
        lastButtonText="Готово"
        lastButtonPress={hide}
      />
    </>
  );
}

/**
 * The button's title doubles as the output. A result with a date shows the date, and one without
 * it shows the status instead.
 */
function DateQuestion() {
  // Null until the picker is mounted. The optional call then skips the subscription too, so an
  // early press does nothing.
  const picker = useRef<DatePickerHandle>(null);
  const [answer, setAnswer] = useState('Выбрать дату');
  return (
    <>
      <VeltoButton
        title={answer}
        type={IButtonType.empty}
        onPress={() => picker.current?.open().subscribe(({ status, date }) => setAnswer(date ?? status))}
      />
      <DatePicker ref={picker} />
    </>
  );
}

/**
 * Each instance has its own value and visibility, so the short and the long list can be tried
 * independently.
 */
function FoldedPicker({ count }: { count: number }) {
  // Gives the picker the view that holds the button. That view is marked as not collapsable,
  // because Android may otherwise flatten a plain wrapper away and leave the ref without a native
  // view to measure.
  const target = useRef<View>(null);
  const [visible, setVisible] = useState(false);
  const [value, setValue] = useState(0);
  return (
    <View ref={target} collapsable={false}>
      <VeltoButton
        title={`Номер ${value + 1} из ${count}`}
        type={IButtonType.empty}
        onPress={() => setVisible(true)}
      />
      <VeltoPicker
        data={toItems(count)}
        selectedValue={value}
        visible={visible}
        targetRef={target}
        onRequestClose={() => setVisible(false)}
        onValueChange={(next) => {
          // Stores the choice and closes at once. The value is an index, so choosing 4 of 5 items
          // stores 3 and the button adds the 1 back.
          setValue(next);
          setVisible(false);
        }}
      />
    </View>
  );
}

export default function Pickers() {
  // Both dropdowns share this index, so a choice in the left one also shows in the right one, each
  // at its own edge of the screen.
  const [period, setPeriod] = useState(2);
  return (
    <>
      <Example title="DateRangePickers">
        <View style={{ backgroundColor: EGeneralColors.white }}>
          <DateRangePickers limit={180} onSubmit={() => undefined} />
        </View>
      </Example>
      <Example title="Dropdown">
        <View style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
          <Dropdown list={PERIODS} selectedIndex={period} onChange={setPeriod} />
          <Dropdown list={PERIODS} selectedIndex={period} onChange={setPeriod} />
        </View>
      </Example>
      <Example title="IOSPickerAlertWrapper">
        <SheetPicker />
      </Example>
      <Example title="DatePicker">
        <DateQuestion />
      </Example>
      <Example title="VeltoPicker">
        <View style={{ gap: 8 }}>
          <FoldedPicker count={5} />
          <FoldedPicker count={30} />
        </View>
      </Example>
    </>
  );
}
