import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useWindowSize } from '@/platform/device/windowSize';
import { isHistoryHintShown } from './HistoryOnboardingModal';

/** On lower screens the hint's words lie over the search and the periods. */
const CLEAR_HEIGHT = 750;

/** What stands above the calls. */
export function HistoryTop({ children }: { children: ReactNode }) {
  const isCovered = useSelector(isHistoryHintShown);
  const isUnderWords = useWindowSize().height < CLEAR_HEIGHT;
  return <View style={isCovered && isUnderWords && styles.hidden}>{children}</View>;
}

const styles = StyleSheet.create({ hidden: { opacity: 0 } });
