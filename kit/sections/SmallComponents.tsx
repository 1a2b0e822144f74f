/*
 * Lays out the small building blocks one under another: switches, sliders, badges, icons, loaders,
 * the retry block and a gradient. Most are drawn with fixed props to show one look each. Those
 * that react share a little state: both switch rows and the retry button change the same flag, and
 * the two live sliders keep a number and a pair.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CallIcon } from '@/components/CallIcon';
import { Gradient } from '@/components/Gradient';
import { MainLoader } from '@/components/MainLoader';
import { NoResults } from '@/components/NoResults';
import { PriceBadge } from '@/components/PriceBadge';
import { Retry } from '@/components/Retry';
import { type Range, RangeSlider, Slider } from '@/components/Slider';
import { SwitchRow } from '@/components/switchRow';
import { TextLoader } from '@/components/TextLoader';
import { EGeneralColors } from '@/components/theme';
import { styles as layoutStyles } from '@/components/VeltoLayout';
import { VeltoSeparator } from '@/components/VeltoSeparator';
import { VeltoSwitch } from '@/components/VeltoSwitch';
import { ETextCategory, VeltoText } from '@/components/VeltoText';
import { WithHide } from '@/components/withHide';
import { TCallIconType } from '@/texts/enums/callTypes';
import { Example } from '../Example';

/**
 * The call icons are read from their enum, so a new type shows up without a change here. The
 * placeholder rows use their position as key, which works because the three rows never move.
 */
export default function SmallComponents() {
  // Shared by both switch rows, so they move together. The retry button flips it too, which makes
  // its press visible at the top of the page.
  const [isOn, setIsOn] = useState(true);
  // Starts inside the slider's range of 1 to 30. The disabled slider below is given the same
  // setter, but its own value is fixed at 40, so it does not follow this state.
  const [minutes, setMinutes] = useState(5);
  // The explicit type keeps the pair a range; without it the array would be inferred as a list of
  // numbers of any length. The lower value comes first, and both lie within the 0 to 60 given to
  // the slider.
  const [range, setRange] = useState<Range>([12, 25]);
  // Bundles value and setter in the shape that a switch row expects, so that both rows get the
  // same pair.
  const switcher = { value: isOn, onValueChange: setIsOn };
  return (
    <>
      <Example title="switchRow">
        <View style={styles.card}>
          <SwitchRow text="Дублировать голосовые сообщения на email" switcher={switcher} />
          <VeltoSeparator />
          <SwitchRow
            text="Период"
            rowDescription="Дни, в которые схема действует"
            hintText="Вне периода звонки принимает основная схема."
            switcher={switcher}
          />
        </View>
      </Example>
      <Example title="VeltoSwitch">
        <View style={styles.row}>
          <VeltoSwitch accessibilityLabel="Включен" value />
          <VeltoSwitch accessibilityLabel="Выключен" value={false} />
          <VeltoSwitch accessibilityLabel="Недоступен" value disabled />
        </View>
      </Example>
      <Example title="Slider">
        <View style={styles.card}>
          <Slider label="Минуты" value={minutes} minimum={1} maximum={30} onChange={setMinutes} />
          <Slider label="Перемотка" value={40} thumbSize={12} disabled onChange={setMinutes} />
        </View>
      </Example>
      <Example title="RangeSlider">
        <View style={styles.card}>
          <RangeSlider values={range} min={0} max={60} labels={['От', 'До']} onChange={setRange} />
        </View>
      </Example>
      <Example title="PriceBadge">
        <View style={styles.row}>
          <PriceBadge price="50 ₽/мес" />
          <PriceBadge />
        </View>
      </Example>
      <Example title="CallIcon">
        <View style={styles.row}>
          {Object.values(TCallIconType).map((type) => (
            <CallIcon key={type} type={type} />
          ))}
        </View>
      </Example>
      <Example title="TextLoader">
        <View style={styles.card}>
          {[0, 1, 2].map((row) => (
            <View key={row} style={layoutStyles.infoBlock}>
              <TextLoader width={40} height={40} />
              <View style={layoutStyles.info}>
                <TextLoader height={24} />
              </View>
            </View>
          ))}
        </View>
      </Example>
      <Example title="NoResults">
        <NoResults />
      </Example>
      <Example title="Retry">
        <Retry onPress={() => setIsOn(!isOn)} />
      </Example>
      <Example title="MainLoader">
        <View style={styles.box}>
          <MainLoader isContained />
        </View>
        <View style={styles.box}>
          <MainLoader isContained isBlur size="small" />
        </View>
      </Example>
      <Example title="withHide">
        <WithHide isVisible isDisabled>
          <VeltoText category={ETextCategory.body}>Недоступно</VeltoText>
        </WithHide>
      </Example>
      <Example title="Gradient">
        <View style={[styles.card, styles.box]}>
          <VeltoText category={ETextCategory.body}>
            Анна Соколова, Дмитрий Орлов, Мария Зайцева, Алексей Кузьмин, Вера Крылова
          </VeltoText>
          <Gradient />
        </View>
      </Example>
    </>
  );
}

/**
 * The box gives contained content a definite area: 80 high, with whatever sticks out clipped. The
 * loaders and the gradient example depend on it. In the gradient example it is combined with the
 * card, whose padding of 16 above and below leaves 48 for the text, so on a narrow screen the end
 * of the names can be cut.
 */
const styles = StyleSheet.create({
  card: { padding: 16, borderRadius: 12, backgroundColor: EGeneralColors.white },
  row: { flexDirection: 'row', gap: 16 },
  box: { height: 80, marginBottom: 8, overflow: 'hidden' },
});
