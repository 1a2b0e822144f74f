import type { StyleProp, ViewStyle } from 'react-native';
import { TouchableOpacity } from '@/components';
import { touchArea } from '@/platform/presses/touchArea';
import { CheckSquare } from '../CheckSquare';

interface VeltoColorCheckboxProps {
  checked: boolean;
  /** Called with the opposite of `checked`; the box keeps no state of its own. */
  onPress: (checked: boolean, name: string) => void;
  name: string;
  label: string;
  color?: string;
  touchableStyles?: StyleProp<ViewStyle>;
}

/** Shows or hides a series of a chart. */
export const VeltoColorCheckbox = (props: VeltoColorCheckboxProps) => {
  const { checked, onPress, name, label, color, touchableStyles } = props;
  return (
    <TouchableOpacity
      accessibilityRole="checkbox"
      accessibilityLabel={label}
      accessibilityState={{ checked }}
      aria-checked={checked}
      {...touchArea(12)}
      onPress={() => onPress(!checked, name)}
      style={touchableStyles}
    >
      <CheckSquare checked={checked} color={color} />
    </TouchableOpacity>
  );
};
