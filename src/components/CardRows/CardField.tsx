/*
 * Fits the general text field into a card by stripping its own border and shadow, and puts the
 * error text beneath it.
 */
import { StyleSheet, View } from 'react-native';
import { EGeneralColors } from '../theme';
import { VeltoText } from '../VeltoText';
import { VeltoTextInput, type VeltoTextInputProps } from '../VeltoTextInput';

/** A text field as a row of a card, which lends it its frame. */
export function CardField({ showError = false, errorText, ...field }: VeltoTextInputProps) {
  // The error text is taken out of the props and drawn here, so the field itself receives only
  // showError. Without a text, a wrong field is still coloured.
  return (
    <View>
      <VeltoTextInput
        {...field}
        showError={showError}
        titleStyle={showError && styles.wrongTitle}
        wrapperStyle={[styles.field, showError && styles.wrongField]}
      />
      {showError && errorText && (
        <VeltoText aria-live="polite" style={styles.error}>
          {errorText}
        </VeltoText>
      )}
    </View>
  );
}

/**
 * wrongField is applied after field, so its square corners replace the radius of 12.
 */
const styles = StyleSheet.create({
  field: {
    minHeight: 56,
    paddingHorizontal: 16,
    borderWidth: 0,
    borderRadius: 12,
    elevation: 0,
    shadowOpacity: 0,
  },
  wrongField: { borderRadius: 0, backgroundColor: EGeneralColors.redError },
  wrongTitle: { color: EGeneralColors.error },
  error: {
    marginHorizontal: 16,
    marginVertical: 8,
    fontSize: 13,
    lineHeight: 18,
    color: EGeneralColors.error,
  },
});
