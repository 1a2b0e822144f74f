/*
 * Shows groups of card rows: fields, links and a switch. The name and the switch are controlled by
 * state here, while the rows that lead somewhere get a handler that does nothing, so they can be
 * pressed without leaving the section.
 */
import { useState } from 'react';
import { CardLink, SettingsGroup } from '@/components/SettingsGroup';
import { SwitchRow } from '@/components/switchRow';
import { CardField } from '@/components/VeltoTextInput';
import { Example } from '../Example';

/**
 * Passed rather than left out, because the rows are to be shown with a press handler.
 */
const doNothing = () => undefined;

export default function Cards() {
  // Empty at first, so the field opens in its wrong state with the error text at hand. One letter
  // makes `isWrong` false, and clearing the field makes it true again.
  const [name, setName] = useState('');
  const [isOn, setIsOn] = useState(true);
  return (
    <>
      <Example title="CardField">
        <SettingsGroup title="Группа">
          <CardField
            title="Название"
            placeholder="Название группы"
            value={name}
            onChangeText={setName}
            isWrong={!name}
            errorText="Поле обязательно для заполнения"
          />
          <CardField title="Роль" value="Сотрудник" onPress={doNothing} />
        </SettingsGroup>
      </Example>
      <Example title="CardLink">
        <SettingsGroup>
          <CardLink
            title="Средства приема звонков сотрудником в составе группы"
            text="Только на основные номера сотрудников"
            onPress={doNothing}
          />
          <CardLink text="Сотрудники" description="Активных 5, неактивных 1" onPress={doNothing} />
          <CardLink title="Номер для автоперезвона" text="Не выбрано" isWrong onPress={doNothing} />
          <SwitchRow
            text="Перезванивать"
            rowDescription="До 7 раз с интервалом 15 минут"
            switcher={{ value: isOn, onValueChange: setIsOn }}
            style={{ paddingHorizontal: 16 }}
          />
        </SettingsGroup>
      </Example>
    </>
  );
}
