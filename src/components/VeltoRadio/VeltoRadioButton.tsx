import { View } from 'react-native';
import { choiceKeys } from '@/platform/presses/choiceKeys';
import { Row, type VeltoRadioButtonProps } from './Row';

/** A dot and a label in one pressable row. It is drawn anew only for another `isSelected` or `text`. */
export const VeltoRadioButton = (props: VeltoRadioButtonProps) => (
  <View {...choiceKeys}>
    <Row {...props} />
  </View>
);
