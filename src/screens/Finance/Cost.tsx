import { View } from 'react-native';
import type { CostSection } from '@/store/costs/selectors';
import { CostInfo } from './CostInfo';
import { Header } from './Rows';

interface CostProps {
  item: CostSection;
  /** The first day of the month that is open. */
  openedCost?: string;
  toggleClick: (section: CostSection) => void;
  /** Told how high the open month is. */
  onLayoutItem: (height: number) => void;
}

/** One month: its sum and, while it is open, what it is made of. */
export function Cost({ item: section, openedCost, toggleClick, onLayoutItem }: CostProps) {
  const isOpened = section.period === openedCost;
  return (
    <View onLayout={({ nativeEvent }) => isOpened && onLayoutItem(nativeEvent.layout.height)}>
      <Header
        dateFormatted={section.dateFormatted}
        total={section.total}
        isOpened={isOpened}
        toggleOpened={() => toggleClick(section)}
      />
      {isOpened && <CostInfo section={section} />}
    </View>
  );
}
