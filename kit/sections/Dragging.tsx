/*
 * Shows lists whose rows can be dragged into another order. `Rows` holds the order in state:
 * `DraggableList` reports a new one through `onReorder`, the rows are drawn from it, and the line
 * below spells out its beginning. The same component serves a plain list, one with headings that
 * can't be lifted, and one of separate cards.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardSlice } from '@/components/CardSlice';
import { DraggableList } from '@/components/DraggableList';
import { Page } from '@/components/Page';
import { EGeneralColors } from '@/components/theme';
import { VeltoSeparator } from '@/components/VeltoSeparator';
import { ETextCategory, VeltoText } from '@/components/VeltoText';
import { Example } from '../Example';

/**
 * It brings its own `Page`, whose title has to match the file's name, since `Kit` adds no heading.
 */
export const isPage = true;

const FEW = ['Баланс', 'Отчеты', 'Вызовы', 'Группы', 'Записи'];
const MANY = Array.from({ length: 30 }, (_row, index) => `Сотрудник ${index + 1}`);
/**
 * People and headings lie in one flat list, so a person dragged past a heading changes level by
 * position alone. The last heading has nobody below it, which shows an empty level.
 */
const LEVELS = ['Анна Соколова', 'Вера Крылова', '2-й приоритет', 'Игорь Белов', '3-й приоритет'];
/**
 * Goes by the text: any row with this word counts as a heading and can't be lifted.
 */
const isLevel = (name: string) => name.includes('приоритет');

/**
 * Names serve as keys and must differ within a list. A slice is first or last at an end of the
 * list or beside a heading: in `LEVELS`, `Анна Соколова` is first, `Вера Крылова` last and `Игорь
 * Белов` both. With `isOpen` each row is both, with a gap of 8 and a caption above that depends on
 * whether the index is 0.
 */
function Rows({ names, isOpen = false }: { names: string[]; isOpen?: boolean }) {
  // `names` gives the first order only; a later change of the prop would not reach the list.
  const [rows, setRows] = useState(names);
  return (
    <>
      <DraggableList
        items={rows}
        getKey={(name) => name}
        getName={(name) => name}
        canLift={(name) => !isLevel(name)}
        gap={isOpen ? 8 : 0}
        renderAbove={
          isOpen
            ? (index) => (
                <VeltoText category={ETextCategory.caption}>{index ? 'ЗАТЕМ:' : 'СНАЧАЛА:'}</VeltoText>
              )
            : undefined
        }
        onReorder={setRows}
        renderItem={(name, { handle, previous, next }) => (
          <View style={[styles.row, isLevel(name) && styles.level]}>
            {!isLevel(name) && (
              <CardSlice
                isFirst={isOpen || !previous || isLevel(previous)}
                isLast={isOpen || !next || isLevel(next)}
              />
            )}
            {handle}
            <VeltoText category={ETextCategory.body}>{name}</VeltoText>
            {next && !isOpen && <VeltoSeparator style={styles.line} />}
          </View>
        )}
      />
      <VeltoText category={ETextCategory.caption}>Порядок: {rows.slice(0, 5).join(', ')}</VeltoText>
    </>
  );
}

export default function Dragging() {
  return (
    <Page title="Dragging">
      <Example title="DraggableList">
        <Rows names={FEW} />
      </Example>
      <Example title="DraggableList: canLift; CardSlice">
        <Rows names={LEVELS} />
      </Example>
      <Example title="DraggableList: renderAbove, gap">
        <Rows names={FEW.slice(0, 3)} isOpen />
      </Example>
      <Example title="DraggableList: длинный">
        <Rows names={MANY} />
      </Example>
    </Page>
  );
}

/**
 * The line is laid over the bottom of the row, so rows with and without it keep the same height of
 * 52.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 52 },
  level: { backgroundColor: EGeneralColors.primaryWATSBackground, paddingLeft: 16 },
  line: { position: 'absolute', left: 44, right: 0, bottom: 0, marginVertical: 0, marginHorizontal: 0 },
});
