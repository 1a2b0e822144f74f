/*
 * Draws a month as a pressable header and, while it is open, the list of its days. It keeps no
 * state: the parent holds the toggled dates, and a press hands this month's date to onToggle,
 * after which new props open or close it.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { EViewColors } from '@/components/theme';
import type { PaymentSection } from '@/store/payments/selectors';
import texts from '@/texts/catalogue';
import { Header, Row } from './Rows';

interface PaymentProps {
  item: PaymentSection;
  current?: string;
  toggled: readonly string[];
  onToggle: (date: string) => void;
}

/** One month: the sum of its payments and, while it is open, those of each day. */
export function Payment({ item: section, current, toggled, onToggle }: PaymentProps) {
  const { date, dateFormatted, payments, total } = section;
  // Being in toggled flips the state a month starts with. The current month in toggled gives true
  // !== true, so closed; another month in it gives true !== false, so open.
  const isOpened = toggled.includes(date) !== (date === current);
  return (
    <>
      <Header
        dateFormatted={dateFormatted}
        total={total}
        isOpened={isOpened}
        toggleOpened={() => onToggle(date)}
      />
      {isOpened && (
        <View style={styles.rows}>
          {payments.length === 0 && <Row isEmpty title={texts.dashboard.finance.payments.empty} />}
          {payments.map((payment, index) => (
            <Fragment key={payment.date}>
              {index > 0 && <View style={styles.line} />}
              <Row title={payment.dateFormatted} sum={payment.sum} />
            </Fragment>
          ))}
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  rows: { paddingLeft: 16 },
  line: { height: 1, marginTop: -1, backgroundColor: EViewColors.lightBorder },
});
