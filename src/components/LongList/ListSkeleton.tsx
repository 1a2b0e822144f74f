import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { LOADING } from '@/texts/spoken';
import { TextLoader } from '../TextLoader';
import { EGeneralColors, EViewColors } from '../theme';

interface ListSkeletonProps {
  rowCount?: number;
  /** Whether the list that comes has sections. */
  hasTitle?: boolean;
}

/** Stands for a list of two-line rows that is still loading: a `LongList` takes it as its `skeleton`. */
export const ListSkeleton = memo(function ListSkeleton({
  rowCount = 9,
  hasTitle = false,
}: ListSkeletonProps) {
  return (
    <View role="progressbar" accessibilityLabel={LOADING}>
      {hasTitle && (
        <View style={styles.title}>
          <TextLoader height={18} colors={titleColors} />
          <TextLoader height={18} colors={titleColors} />
        </View>
      )}
      {Array.from({ length: rowCount }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: all of them are the same
        <View key={index} style={styles.row}>
          <TextLoader height={24} width={40} />
          <View style={styles.lines}>
            <Line parts={[3, 2, 1]} />
            <Line parts={[5, 1]} />
          </View>
        </View>
      ))}
    </View>
  );
});

/** Every second part is a gap. */
const Line = ({ parts }: { parts: number[] }) => (
  <View style={styles.line}>
    {parts.map((flex, index) => (
      <View key={flex} style={{ flex }}>
        {index % 2 === 0 && <TextLoader height={15} />}
      </View>
    ))}
  </View>
);

const titleColors = [EViewColors.lightBorder, EViewColors.transparent] as const;

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: 40, height: 40, paddingHorizontal: 16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 64,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: EViewColors.lightBorder,
    backgroundColor: EGeneralColors.white,
  },
  lines: { flex: 1, gap: 6 },
  line: { flexDirection: 'row' },
});
