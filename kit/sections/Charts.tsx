/*
 * Draws bar, ring and line charts from made-up numbers, with the odd cases among them: zeros, tiny
 * shares, loading and disabled charts. `getData` computes the columns for a period; the line
 * charts take them whole, and `getBars` reshapes them for the bars. Bars and rings are prepared
 * once as the module loads, so the helpers they call must stand above them; the lines compute
 * theirs when mounted.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  LineChart,
  type LineChartData,
  type LineChartSelection,
  PieChart,
  StackedBarChart,
} from '@/components/charts';
import { EGeneralColors } from '@/components/theme';
import { IButtonType, VeltoButton } from '@/components/VeltoButton';
import { ETextCategory, VeltoText } from '@/components/VeltoText';
import { dateUnit } from '@/texts/DateUtil';
import { Example } from '../Example';

const { LightBorderSuccess, LightBorderWarning, LightBorderDanger, primary } = EGeneralColors;
/**
 * The order matters: rings take a colour by the index of a value, and `CALLS` names the same three
 * in the same order.
 */
const COLORS = [LightBorderSuccess, LightBorderWarning, LightBorderDanger];

/**
 * `ring(612, 148, 96)` gives three parts titled `0`, `1` and `2`. There are three colours, so a
 * fourth value would have none.
 */
const ring = (...values: number[]) =>
  values.map((value, index) => ({ value, color: COLORS[index], graph_title: String(index) }));

/**
 * Totals are written by hand and have to be kept equal to the sum of the parts: 612 + 148 + 96 =
 * 856, 118 + 37 = 155.
 */
const rings = {
  'Качественные звонки': { data: ring(612, 148, 96), total: 856 },
  Перезвонили: {
    data: [
      { value: 118, color: primary },
      { value: 37, color: LightBorderDanger },
    ],
    total: 155,
  },
  'Малые доли': { data: ring(990, 8, 2), total: 1000 },
  'Одна доля': { data: ring(0, 12, 0), total: 12 },
  'Нет звонков': { data: ring(0, 0, 0), total: 0 },
  isLoading: { data: ring(3, 2, 1), total: 6, isLoading: true },
  isEditable: { data: ring(3, 2, 1), total: 6, isEditable: true, activeCallType: { 0: true, 2: true } },
};

/**
 * Begins with Thursday and has as many names as the week has columns; a larger `count` would give
 * undefined titles.
 */
const WEEK = ['ЧТ', 'ПТ', 'СБ', 'ВС', 'ПН', 'ВТ', 'СР'];
/**
 * How many columns a period has and how an index becomes a title: hours run from `00` to `23`,
 * days of the month from 1 to 30.
 */
const periods = {
  [dateUnit.day]: { count: 24, title: (index: number) => String(index).padStart(2, '0') },
  [dateUnit.week]: { count: 7, title: (index: number) => WEEK[index] },
  [dateUnit.month]: { count: 30, title: (index: number) => String(index + 1) },
  [dateUnit.period]: {
    count: 180,
    // Takes a month as 30 days: index 0 is `1.01`, 29 is `30.01`, 30 is `1.02` and 179, the last,
    // is `30.06`. The zero before the month is fixed, which holds for up to nine months.
    title: (index: number) => `${(index % 30) + 1}.0${1 + Math.floor(index / 30)}`,
  },
};

/** Calls as a working day has them, the same at each opening. */
const getData = (period: keyof typeof periods): LineChartData => {
  const { count, title } = periods[period];
  // The product of sine and cosine stays between -1 and 1, so a value lies between 0 and twice the
  // size, and is never negative. At index 0 the sine is 0, which leaves the size itself: 24. The
  // shifts by 2 and 5 below keep the three series from rising and falling together.
  const wave = (index: number, size: number) =>
    Math.round(size * (1 + Math.sin(index * 1.3) * Math.cos(index / 3)));
  return {
    period,
    colors: COLORS,
    cols: Array.from({ length: count }, (_column, index) => ({
      title: title(index),
      period: title(index),
      values: [wave(index, 24), wave(index + 2, 9), wave(index + 5, 4)],
    })),
  };
};

/**
 * Keeps the selection and the hidden series for one chart, so the charts of other periods are not
 * touched by a press here.
 */
function Lines({ period }: { period: keyof typeof periods }) {
  // A press changes the state and renders again; the memo hands the chart the same data object
  // then, not an equal copy.
  const data = useMemo(() => getData(period), [period]);
  // Without a selected period the caption falls back to `ничего`.
  const [selection, setSelection] = useState<LineChartSelection>({});
  const [isMissedShown, setIsMissedShown] = useState(true);
  // A new object is made when the switch is pressed, not when the selection changes.
  const activeCallType = useMemo(
    () => ({ quality_calls_qty: true, low_quality_calls_qty: true, missed_calls_qty: isMissedShown }),
    [isMissedShown],
  );
  return (
    <View style={styles.card}>
      <VeltoText category={ETextCategory.caption}>Выбрано: {selection.selectedPeriod ?? 'ничего'}</VeltoText>
      <LineChart isLoaded data={data} activeCallType={activeCallType} handlePress={setSelection} />
      <VeltoButton
        type={IButtonType.link}
        title={isMissedShown ? 'Скрыть пропущенные' : 'Показать пропущенные'}
        onPress={() => setIsMissedShown(!isMissedShown)}
      />
    </View>
  );
}

/**
 * One entry for each of the three values in a column.
 */
const CALLS = [
  { title: 'качественные', color: LightBorderSuccess },
  { title: 'некачественные', color: LightBorderWarning },
  { title: 'не дозвонились', color: LightBorderDanger },
];

/**
 * A day loses its first five columns, `00` to `04`, to zeros, which shows a night without calls; a
 * week keeps all its values.
 */
const getBars = (period: keyof typeof periods) =>
  getData(period).cols.map(({ title, values }, index) => ({
    title,
    values: index < 5 && period === dateUnit.day ? [0, 0, 0] : values,
    tooltipTitle: `столбец ${title}`,
  }));

/**
 * The settings are spread over the chart's props, so a case names just what sets it apart. The
 * last one puts 1 beside 900 and a column of 4 beside it, where shares of the height become tiny.
 */
const bars = {
  Неделя: { columns: getBars(dateUnit.week), barRadius: 3 },
  День: { columns: getBars(dateUnit.day) },
  'Нет данных': { columns: getBars(dateUnit.week).map((column) => ({ ...column, values: [0, 0, 0] })) },
  'Без нажатий': { columns: getBars(dateUnit.week), isReadOnly: true },
  'Один вызов из многих': {
    columns: [
      { title: 'ПН', tooltipTitle: 'понедельник', values: [900, 1, 0] },
      { title: 'ВТ', tooltipTitle: 'вторник', values: [0, 0, 4] },
    ],
  },
};

export default function Charts() {
  return (
    <>
      {Object.entries(bars).map(([title, settings]) => (
        <Example key={title} title={`StackedBarChart: ${title}`}>
          <View style={styles.card}>
            <StackedBarChart series={CALLS} {...settings} />
          </View>
        </Example>
      ))}
      {Object.entries(rings).map(([title, settings]) => (
        <Example key={title} title={`PieChart: ${title}`}>
          <View style={styles.card}>
            <PieChart width={90} {...settings} />
          </View>
        </Example>
      ))}
      {(Object.keys(periods) as (keyof typeof periods)[]).map((period) => (
        <Example key={period} title={`LineChart: ${period}`}>
          <Lines period={period} />
        </Example>
      ))}
      <Example title="LineChart: isDisabled">
        <View style={styles.card}>
          <LineChart isDisabled data={empty} activeCallType={{}} handlePress={() => undefined} />
        </View>
      </Example>
    </>
  );
}

/**
 * An ordinary week of values. `Charts` reads it from above its declaration, which works because
 * the component runs after the module has loaded.
 */
const empty = getData(dateUnit.week);

const styles = StyleSheet.create({
  card: { padding: 16, borderRadius: 12, backgroundColor: EGeneralColors.white },
});
