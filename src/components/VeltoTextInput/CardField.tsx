import { useContext } from 'react';
import { StyleSheet } from 'react-native';
import { ChevronIcon } from '../icons';
import { RowCorners } from '../SettingsGroup';
import { EGeneralColors, ETabBarColors, EViewColors } from '../theme';
import { EErrorStyleType, type VeltoTextInputProps } from './types';
import { VeltoTextInput } from './VeltoTextInput';

interface CardFieldProps extends Omit<VeltoTextInputProps, 'showError' | 'isTouchable' | 'onTouchablePress'> {
  /** Colours the whole row. */
  isWrong?: boolean;
  /** The row opens something, and nothing is typed into it. */
  onPress?: () => void;
}

/** A field among the rows of a card (`SettingsGroup`): it has no frame of its own. */
export function CardField({ isWrong = false, onPress, ...props }: CardFieldProps) {
  const corners = useContext(RowCorners);
  return (
    <VeltoTextInput
      {...(onPress && {
        editable: false,
        isTouchable: true,
        onTouchablePress: onPress,
        numberOfLines: 2,
        style: styles.value,
        rightIconComponent: !props.disabled && <ChevronIcon />,
      })}
      {...props}
      showError={isWrong}
      errorStyleType={EErrorStyleType.card}
      leftIconStyle={[!isWrong && styles.icon, props.leftIconStyle]}
      titleStyle={[isWrong && styles.wrongTitle, props.titleStyle]}
      wrapperStyle={[styles.field, corners, isWrong && styles.wrong, props.wrapperStyle]}
    />
  );
}

const styles = StyleSheet.create({
  field: {
    minHeight: 56,
    // A value in two lines would reach the card's edge.
    paddingVertical: 4,
    paddingLeft: 16,
    paddingRight: 12,
    borderWidth: 0,
    backgroundColor: EViewColors.transparent,
    elevation: 0,
    shadowOpacity: 0,
  },
  value: { paddingVertical: 4, lineHeight: 20 },
  icon: { tintColor: ETabBarColors.iconInactive },
  wrong: { backgroundColor: EGeneralColors.redError },
  wrongTitle: { color: EGeneralColors.error },
});
