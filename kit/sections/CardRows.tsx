/*
 * Shows fields on a card and rows that can be swiped away. The first field writes to its own
 * state, the second is an uncontrolled one marked as wrong, and the third only takes presses. The
 * rows live in state that begins with `names`: an action filters its row out, and the list is
 * drawn from what is left.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/Avatar';
import { SettingsGroup } from '@/components/SettingsGroup';
import { SwipeRow } from '@/components/SwipeRow';
import { EGeneralColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { CardField } from '@/components/VeltoTextInput';
import { Example } from '../Example';

/**
 * A name is the row's key and also what a removal compares, so the names have to differ: of two
 * equal ones both would go. The last has a single word, which gives `Avatar` a name without a
 * surname.
 */
const names = ['Анна Соколова', 'Мария Лисицына', 'Ян Цой', 'Олег'];

export default function CardRows() {
  const [name, setName] = useState('Роман Никитин');
  // Removing `Ян Цой` leaves the other three in their order. The state goes with the section, so
  // opening it again brings all four back.
  const [rows, setRows] = useState(names);
  return (
    <>
      <Example title="CardField">
        <SettingsGroup>
          <CardField title="Фамилия и имя" value={name} onChangeText={setName} />
          <CardField title="Внутренний номер" placeholder="Введите номер" isWrong />
          <CardField
            title="На что принимать звонки"
            value="На все устройства (последовательно)"
            onPress={() => undefined}
          />
        </SettingsGroup>
      </Example>
      <Example title="SwipeRow, Avatar">
        <SettingsGroup title="Сдвиньте строку влево">
          {rows.map((each) => (
            <SwipeRow
              key={each}
              action="Удалить"
              name={each}
              onAction={() => setRows(rows.filter((other) => other !== each))}
            >
              <View style={styles.row}>
                <Avatar name={each} />
                <VeltoText>{each}</VeltoText>
              </View>
            </SwipeRow>
          ))}
        </SettingsGroup>
      </Example>
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: 64,
    paddingHorizontal: 16,
    backgroundColor: EGeneralColors.white,
  },
});
