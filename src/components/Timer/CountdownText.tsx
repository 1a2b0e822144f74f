import { StyleSheet } from 'react-native';
import { ETextAlign, ETextCategory, ETextColor } from '../theme';
import { VeltoText } from '../VeltoText';
import { useCountdown } from './useCountdown';

interface CountdownTextProps {
  seconds: number;
  getText: (time: string) => string;
  onEnd: () => void;
}

/** A line that counts a wait down by itself; the screen around it is not drawn again. */
export function CountdownText({ seconds, getText, onEnd }: CountdownTextProps) {
  const time = useCountdown(seconds, onEnd);
  return (
    <VeltoText
      category={ETextCategory.caption}
      color={ETextColor.primary}
      textAlign={ETextAlign.center}
      style={styles.text}
    >
      {time && getText(time)}
    </VeltoText>
  );
}

const styles = StyleSheet.create({ text: { minHeight: 18, fontVariant: ['tabular-nums'] } });
