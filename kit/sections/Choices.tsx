/*
 * Shows single radio buttons and lists of them: in groups, with two kinds of multiple choice, in a
 * bottom sheet and with a thousand rows. The lists are built once outside the components and
 * handed over as `groupList`, with the first selection marked in the data. No handler for a choice
 * is passed to a list, so what is chosen there does not come back to this code; a single row keeps
 * its own state.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { EGeneralColors } from '@/components/theme';
import { EAlert } from '@/components/VeltoAlert';
import { VeltoBottomSheet, type VeltoBottomSheetHandle } from '@/components/VeltoBottomSheet';
import { VeltoButton } from '@/components/VeltoButton';
import { EDotType, type RadioListGroup, VeltoRadioButton, VeltoRadioList } from '@/components/VeltoRadio';
import { Example } from '../Example';

/**
 * The text is also the id, so names must differ. Without `selected` nothing equals undefined, and
 * the group begins with no choice.
 */
const toGroup = (title: string, names: string[], selected?: string): RadioListGroup => ({
  title,
  list: names.map((text) => ({ id: text, text, isSelected: text === selected })),
});

/**
 * One person is selected across both groups. The examples of multiple choice take the second group
 * alone, so they begin with that person selected.
 */
const groups = [
  toGroup('Поддержка', ['Анна Соколова', 'Вера Крылова']),
  toGroup('Продажи', ['Дмитрий Орлов', 'Елена Фомина'], 'Елена Фомина'),
];

const card = { paddingHorizontal: 16, backgroundColor: EGeneralColors.white, borderRadius: 12 };

/**
 * A group without rows rather than no group, so the list has the same shape before and after the
 * thousand rows come.
 */
const nobody = [toGroup('', [])];
const manyPeople = [
  toGroup(
    '',
    Array.from({ length: 1000 }, (_, index) => `Сотрудник ${index + 1}`),
  ),
];

/**
 * The list is mounted from the start with no rows, and the press swaps its data under it. So it
 * has to cope with a change from 0 to 1000 rows, not just with a long list at mounting. The button
 * goes away with the press, and opening the section again brings it back.
 */
function LongList() {
  const [isShown, setIsShown] = useState(false);
  return (
    <>
      {!isShown && <VeltoButton title="Показать" onPress={() => setIsShown(true)} />}
      <VeltoRadioList
        groupList={isShown ? manyPeople : nobody}
        dotType={EDotType.greenCheckRight}
        wrapperStyle={card}
      />
    </>
  );
}

/**
 * Ids count from 0 and the labels from 1: `Телефон 1` has the id 0, so this list also tries an id
 * that is falsy. The group has no title.
 */
const devices: RadioListGroup[] = [
  {
    list: Array.from({ length: 12 }, (_, index) => ({
      id: index,
      text: `Телефон ${index + 1}`,
      description: `Аппарат в кабинете ${index + 1}`,
    })),
  },
];

/**
 * The sheet is shown and hidden through its handle, with no state here. `onClose` has to hide it
 * by the same handle, as no prop tells it whether it is open.
 */
function ListInSheet() {
  const sheet = useRef<VeltoBottomSheetHandle>(null);
  return (
    <>
      <VeltoButton title="Выбрать телефон" onPress={() => sheet.current?.setVisible(true)} />
      <VeltoBottomSheet
        ref={sheet}
        bottomSheetId={EAlert.filterManagerHistory}
        title="Телефон"
        onClose={() => sheet.current?.setVisible(false)}
      >
        <VeltoRadioList
          groupList={devices}
          dotType={EDotType.greenCheckRight}
          buttonStyle={{ paddingLeft: 16 }}
        />
      </VeltoBottomSheet>
    </>
  );
}

/**
 * Stands for one kind of dot, or for none when `dotType` is left out. Rows know nothing of each
 * other, so several may be selected at once.
 */
function Row({ dotType }: { dotType?: EDotType }) {
  // `onPress` hands over the state before the press, and the row stores its opposite: the first
  // press passes true and leaves the row unselected.
  const [isSelected, setIsSelected] = useState(true);
  return (
    <VeltoRadioButton
      text={dotType ?? 'без вида'}
      description="Вторая строка"
      dotType={dotType}
      isSelected={isSelected}
      onPress={(wasSelected) => setIsSelected(!wasSelected)}
    />
  );
}

export default function Choices() {
  return (
    <>
      <Example title="VeltoRadioButton">
        <View style={card}>
          {[undefined, ...Object.values(EDotType)].map((dotType) => (
            <Row key={dotType ?? 'none'} dotType={dotType} />
          ))}
        </View>
      </Example>
      <Example title="VeltoRadioList: один выбор">
        <VeltoRadioList groupList={groups} dotType={EDotType.greenCheckRight} useBadge wrapperStyle={card} />
      </Example>
      <Example title="useMultiCheck">
        <VeltoRadioList
          groupList={groups.slice(1)}
          useMultiCheck
          dotType={EDotType.checkBox}
          wrapperStyle={card}
        />
      </Example>
      <Example title="fakeMultiCheck">
        <VeltoRadioList
          groupList={groups.slice(1)}
          fakeMultiCheck
          dotType={EDotType.greenCheckRight}
          wrapperStyle={card}
        />
      </Example>
      <Example title="в листе">
        <ListInSheet />
      </Example>
      <Example title="1000 строк">
        <LongList />
      </Example>
    </>
  );
}
